import { type Answers, type FormQuestion } from '@/model/Form';
import { createPage, type Page } from './page';

type Owner = { userId: string; questId: string };

const kept = new Map<string, Map<string, Page>>();

/**
 * The page of a task as its worker left it. Whoever goes back to put an answer right must not have
 * to take the photos and ask for the signature again.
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

/** What is handed in begins anew when it comes back. */
export const clearKeptPages = (questId: string): void => void kept.delete(questId);
