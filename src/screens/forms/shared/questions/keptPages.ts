import { type Answers, type FormQuestion } from '@/model/Form';
import { createPage, type Page } from './page';

/** `scope` separates pages of a task that share their questions, such as those of two products. */
type Owner = { userId: string; questId: string; scope?: string };

const kept = new Map<string, Map<string, Page>>();

function findOrCreate(
  { userId, questId, scope = '' }: Owner,
  questions: FormQuestion[],
  create: () => Page,
  isUsable = (_: Page) => true,
): Page {
  const pages = kept.get(questId) ?? new Map<string, Page>();
  kept.set(questId, pages);
  const key = [userId, scope, ...questions.map(({ id }) => id)].join(' ');
  const last = pages.get(key);
  const page = last && isUsable(last) ? last : create();
  pages.set(key, page);
  return page;
}

/**
 * Caches a page's state across unmounts, so that going back to fix an answer does not lose the
 * photos and the signature.
 */
export const getKeptPage = (owner: Owner, questions: FormQuestion[], answers?: Answers): Page =>
  findOrCreate(owner, questions, () => createPage(questions, answers));

/**
 * For a page that starts anew at each opening. While one that the worker has left still uploads its
 * photos, it is opened again: with two copies, the upload would overwrite the newer one's photos.
 */
export const getUploadingPage = (
  owner: Owner,
  questions: FormQuestion[],
  create: () => Page,
): Page => findOrCreate(owner, questions, create, (page) => page.get().isUploading);

/** Call after submitting, so that a soft-rejected task starts with fresh pages. */
export const clearKeptPages = (questId: string): void => void kept.delete(questId);
