import { useSyncExternalStore } from 'react';
import { createLiveState } from '@/lib/liveState';
import {
  type Answer,
  type Answers,
  type FormQuestion,
  type ImageAnswer,
  RESPONSE_TYPES,
} from '@/model/Form';
import { withoutStaleAnswers } from './staleAnswers';
import { validateAnswers } from './validation';
import { visibleQuestions, withoutHiddenAnswers } from './visibility';

type Upload = { done: number; total: number; error: string };

type PageState = {
  questions: FormQuestion[];
  answers: Answers;
  visible: FormQuestion[];
  /** Current validation errors by question id, whether shown or not. */
  errors: Record<string, string>;
  /** The errors on screen. Empty until the first submit attempt. */
  shownErrors: Record<string, string>;
  /** True from the submit press until it succeeds or fails. */
  isBusy: boolean;
  isUploading: boolean;
  upload: Upload;
  /** Number of answers still being produced. Submitting is blocked while above 0. */
  pendingAnswers: number;
};

export type Page = ReturnType<typeof createPage>;

const NO_ERRORS = {};

/** The pickers fix the format of these types, so `formatInput` is not applied. */
const DATE_TYPES: readonly string[] = [RESPONSE_TYPES.CALENDAR, RESPONSE_TYPES.TIME];

/** The caller's answers hold null for a question whose stored photos were all discarded. */
const withoutNulls = (answers: Answers): Answers =>
  Object.values(answers).includes(null)
    ? Object.fromEntries(Object.entries(answers).filter(([, answer]) => answer !== null))
    : answers;

/**
 * External store for one page of answers. Each field subscribes to its own question, so that a
 * keystroke re-renders one field and not the form. `entered` is what the worker has already changed of
 * the caller's answers; null stands for an emptied one.
 */
export function createPage(
  questions: FormQuestion[],
  initialAnswers: Answers = {},
  entered: Answers = {},
) {
  const setters = new Map<number, (answer: Answer) => void>();
  const clearers = new Map<number, () => void>();
  /** The caller's answers as of the last merge. */
  let lastMerged = initialAnswers;
  let format: ((questionId: number, value: Answer) => Answer) | undefined;
  let onDiscard: ((questionId: number, rest: Answer) => void) | undefined;
  let areErrorsShown = false;

  const derived = (list: FormQuestion[], given: Answers) => {
    const answers = withoutNulls(withoutStaleAnswers(list, given));
    // The hidden answers are kept, in case their questions are shown again.
    const visible = visibleQuestions(list, withoutHiddenAnswers(list, answers));
    const errors = validateAnswers(visible, answers);
    return {
      questions: list,
      answers,
      visible,
      errors,
      shownErrors: areErrorsShown ? errors : NO_ERRORS,
    };
  };

  const { get, set, subscribe } = createLiveState<PageState>({
    ...derived(questions, { ...initialAnswers, ...entered }),
    isBusy: false,
    isUploading: false,
    upload: { done: 0, total: 0, error: '' },
    pendingAnswers: 0,
  });

  const setAnswers = (answers: Answers) => {
    if (answers !== get().answers) set(derived(get().questions, answers));
  };
  const setAnswer = (id: number, answer: Answer | undefined) => {
    if (answer === null || answer === undefined) {
      const { [id]: _removed, ...rest } = get().answers;
      setAnswers(rest);
    } else if (get().answers[id] !== answer) {
      setAnswers({ ...get().answers, [id]: answer });
    }
  };
  const typeOf = (id: number) =>
    get().questions.find((question) => question.id === id)?.response_type ?? '';
  const formatted = (id: number, answer: Answer) =>
    answer === null || !format || DATE_TYPES.includes(typeOf(id)) ? answer : format(id, answer);
  /**
   * The file of a discarded photo is deleted, so the photo has to leave the caller's answer at once.
   * Photos that were added since the last upload stay out of it.
   */
  const reportDiscarded = (id: number, photos: ImageAnswer[] | null) => {
    const stored = lastMerged[id];
    // The question may have been of another type when it was answered.
    if (!Array.isArray(stored)) return;
    const rest = (stored as ImageAnswer[]).filter(({ local }) =>
      photos?.some((photo) => photo.local === local),
    );
    if (rest.length === stored.length) return;
    const answer = rest.length > 0 ? rest : null;
    lastMerged = { ...lastMerged, [id]: answer };
    onDiscard?.(id, answer);
  };

  return {
    get,
    set,
    subscribe,
    setAnswer,
    setQuestions: (list: FormQuestion[]) => {
      if (list !== get().questions) set(derived(list, get().answers));
    },
    setFormat: (formatInput: typeof format) => {
      format = formatInput;
    },
    /** Called with what is left of the caller's answer, or null, when photos in it are discarded. */
    setOnDiscard: (listener: typeof onDiscard) => {
      onDiscard = listener;
    },
    /** Returns a stable setter for the question. */
    getSetter: (id: number) => {
      const setter =
        setters.get(id) ??
        ((answer: Answer) => {
          // A new signature replaces the old one on the page only: the old file still exists.
          if (typeOf(id) === RESPONSE_TYPES.IMAGE_LOADER) {
            reportDiscarded(id, answer as ImageAnswer[] | null);
          }
          setAnswer(id, formatted(id, answer));
        });
      setters.set(id, setter);
      return setter;
    },
    /**
     * Merges the caller's changed answers. Unchanged ones are skipped, since the worker may have
     * edited them in the meantime.
     */
    merge: (answers: Answers) => {
      const changed = Object.entries(answers).filter(
        ([id, answer]) => lastMerged[id] !== answer && get().answers[id] !== answer,
      );
      lastMerged = answers;
      if (changed.length) setAnswers({ ...get().answers, ...Object.fromEntries(changed) });
    },
    /**
     * Replaces the answers to other pages' questions, which conditions can refer to. A cached page's
     * copy of them may be stale, and would bring back what the worker has since removed.
     */
    replaceOtherAnswers: (answers: Answers) => {
      const ownIds = new Set(get().questions.map(({ id }) => String(id)));
      const own = Object.entries(get().answers).filter(([id]) => ownIds.has(id));
      const others = Object.entries(answers).filter(([id]) => !ownIds.has(id));
      setAnswers(Object.fromEntries([...own, ...others]));
    },
    /**
     * Marks an answer that the caller will echo back, so that `merge` does not undo a later edit.
     */
    expect: (id: number, answer: Answer) => {
      lastMerged = { ...lastMerged, [id]: answer };
    },
    showErrors: () => {
      areErrorsShown = true;
      set({ shownErrors: get().errors });
    },
    /** Returns a stable function that clears the question's shown error. */
    getErrorClearer: (id: number) => {
      const clearer =
        clearers.get(id) ??
        (() => {
          if (!get().shownErrors[id]) return;
          const { [id]: _removed, ...shownErrors } = get().shownErrors;
          set({ shownErrors });
        });
      clearers.set(id, clearer);
      return clearer;
    },
    readAnswer: (id: number): Answer | undefined => get().answers[id],
    /** Blocks submitting until the promise settles. */
    awaitAnswer: (work: Promise<unknown>) => {
      const count = (change: number) => set({ pendingAnswers: get().pendingAnswers + change });
      count(1);
      void work.finally(() => count(-1));
    },
    dropHiddenAnswers: () => setAnswers(withoutHiddenAnswers(get().questions, get().answers)),
  };
}

/** `select` must return a referentially stable value, as `useSyncExternalStore` requires. */
export function usePage<Value>(page: Page, select: (state: PageState) => Value): Value {
  const read = () => select(page.get());
  return useSyncExternalStore(page.subscribe, read, read);
}
