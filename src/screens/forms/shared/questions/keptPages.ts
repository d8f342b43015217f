import { type Answers, type FormQuestion } from '@/model/Form';
import { createPage, type Page } from './page';

type Owner = { userId: string; questId: string };

const kept = new Map<string, Map<string, Page>>();

/**
 * Caches a page's state across unmounts, so that going back to fix an answer does not lose the
 * photos and the signature.
 */
export function getKeptPage(
  { userId, questId }: Owner,
  questions: FormQuestion[],
  answers?: Answers,
): Page {
  const pages = kept.get(questId) ?? new Map<string, Page>();
  kept.set(questId, pages);
  const key = [userId, ...questions.map(({ id }) => id)].join(' ');
  const page = pages.get(key) ?? createPage(questions, answers);
  pages.set(key, page);
  return page;
}

/** Call after submitting, so that a soft-rejected task starts with fresh pages. */
export const clearKeptPages = (questId: string): void => void kept.delete(questId);
