import { type Answer, type Answers, type FormQuestion, RESPONSE_TYPES } from '@/model/Form';
import { type SubmissionRecord } from '@/model/Submission';
import { type Draft } from '@/store/drafts';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { IN_DROPOFF_RADIUS } from './hiddenInputs';
import { createPage, type Page } from './page';

/** The field of a task's record that has a page's answers. */
export type AnswerSection =
  'headerAnswers' | 'separateAnswers' | 'footerAnswers' | 'productAnswers';

type Owner = {
  userId: string;
  questId: string;
  section: AnswerSection;
  productId?: string;
};

/** The worker may have entered something for another line, in another unit. */
type OrderProductOwner = Owner & { productId: string; lineId: string | undefined };

const isOrderProduct = (owner: Owner): owner is OrderProductOwner => 'lineId' in owner;

const { removeDrafts, setDraft } = actions.DraftActions;

type Pages = Map<string, Page>;
/** By task id. */
const kept = new Map<string, Pages>();
const owners = new WeakMap<Page, { owner: Owner; pages: Pages }>();

function findOrCreate(
  owner: Owner,
  questions: FormQuestion[],
  isUsable: (page: Page) => boolean,
  create: () => Page,
): Page {
  const { userId, questId, section, productId = '' } = owner;
  const pages = kept.get(questId) ?? new Map<string, Page>();
  kept.set(questId, pages);
  const key = [userId, section, productId, ...questions.map(({ id }) => id)].join(' ');
  const last = pages.get(key);
  const page = last && isUsable(last) ? last : create();
  pages.set(key, page);
  owners.set(page, { owner, pages });
  return page;
}

const scopeOf = ({ section, productId }: Owner) => productId ?? section;

const findDraft = (owner: Owner): Draft | undefined =>
  store.getState().drafts.tasks[owner.questId]?.[scopeOf(owner)];

const readDraft = (owner: Owner): Draft | undefined => {
  const draft = findDraft(owner);
  return !isOrderProduct(owner) || draft?.lineId === owner.lineId ? draft : undefined;
};

function storedAnswers(record: SubmissionRecord, { section, productId }: Owner): Answers {
  const answers = productId ? record.productAnswers[productId] : record[section];
  return (answers ?? {}) as Answers;
}

/** Other pages of the section have their drafts in the same place. */
const ownAnswers = (questions: FormQuestion[], answers: Answers = {}): Answers =>
  Object.fromEntries(
    questions.flatMap(({ id }) => (id in answers ? [[id, answers[id] as Answer]] : [])),
  );

/** Photos that are being uploaded or located would otherwise arrive on a page that nobody sees. */
export const isWaiting = (page: Page): boolean =>
  page.get().isUploading || page.get().pendingAnswers > 0;

/** A page of a task, with what was entered on it before, also before a restart. */
export const getKeptPage = (owner: Owner, questions: FormQuestion[], stored?: Answers): Page =>
  findOrCreate(owner, questions, isWaiting, () =>
    createPage(questions, stored, ownAnswers(questions, readDraft(owner)?.answers)),
  );

/**
 * The page of an order's product. It starts anew at each opening, until a press has begun to store the
 * product.
 */
export function getProductPage(
  owner: OrderProductOwner,
  questions: FormQuestion[],
  stored: Answers,
  startingAnswers: Answers,
): Page {
  const draft = readDraft(owner);
  const isUsable = (page: Page) => !!draft && page.get().isUploading;
  return findOrCreate(owner, questions, isUsable, () =>
    createPage(questions, stored, draft?.answers ?? startingAnswers),
  );
}

/** Hidden inputs are filled at each opening, but for the one that is set with the signature. */
const isEntered = ({ response_type, helper }: FormQuestion) =>
  response_type !== RESPONSE_TYPES.HIDDEN_INPUT || helper === IN_DROPOFF_RADIUS;

const isSame = (a: Answer = null, b: Answer = null) =>
  a === b || (typeof a === 'object' && JSON.stringify(a) === JSON.stringify(b));

/** What was entered and is not stored. Null stands for an emptied answer. */
export function changedAnswers(
  questions: FormQuestion[],
  entered: Answers,
  stored: Answers = {},
): Answers {
  const changed = questions.filter(
    (question) => isEntered(question) && !isSame(entered[question.id], stored[question.id]),
  );
  return Object.fromEntries(changed.map(({ id }) => [id, entered[id] ?? null]));
}

/** False for the pages of other forms, and once `clearKeptPages` has dropped the page. */
export function isKept(page: Page): boolean {
  const { owner, pages } = owners.get(page) ?? {};
  return !!owner && kept.get(owner.questId) === pages;
}

/** Replaces what the owner's draft has of these questions. */
function writeDraft(owner: Owner, questions: FormQuestion[], changed: Answers): void {
  const last = findDraft(owner);
  const answers = { ...last?.answers };
  for (const { id } of questions) delete answers[id];
  Object.assign(answers, changed);
  const isNeeded = isOrderProduct(owner) || Object.keys(answers).length > 0;
  const draft = isNeeded
    ? { answers, ...(isOrderProduct(owner) && { lineId: owner.lineId }) }
    : undefined;
  if (JSON.stringify(draft) === JSON.stringify(last)) return;
  store.dispatch(setDraft(owner.questId, scopeOf(owner), draft));
}

/** Call after every change, and when the answers were stored. Does nothing for other forms. */
export function saveDraft(page: Page): void {
  const { owner } = owners.get(page) ?? {};
  const record = owner && readRecord(owner.questId);
  if (!record || !isKept(page)) return;
  if (isOrderProduct(owner) && !readDraft(owner)) {
    // The product was opened for another line.
    if (findDraft(owner)) store.dispatch(setDraft(owner.questId, scopeOf(owner)));
    return;
  }
  const { questions, answers } = page.get();
  const changed = changedAnswers(questions, answers, storedAnswers(record, owner));
  writeDraft(owner, questions, changed);
}

/** Call when a press begins to store the page: from then on, an order's product has a draft too. */
export function beginDraft(page: Page): void {
  const { owner } = owners.get(page) ?? {};
  if (owner && isOrderProduct(owner) && isKept(page)) writeDraft(owner, [], {});
  saveDraft(page);
}

/** Ends the draft of a page whose answers do not go to the record. */
export function endDraft(page: Page): void {
  const { owner } = owners.get(page) ?? {};
  if (owner && isKept(page)) writeDraft(owner, page.get().questions, {});
  owners.delete(page);
}

/** Call after submitting, so that a soft-rejected task starts with fresh pages. */
export function clearKeptPages(questId: string): void {
  kept.delete(questId);
  store.dispatch(removeDrafts(questId));
}
