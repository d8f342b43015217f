import { type Page } from '@playwright/test';

/** The texts that the app keeps, which in a browser stand in a database. */
const inDatabase = <Result>(
  page: Page,
  [key, value]: [key: string, value?: string],
): Promise<Result> =>
  page.evaluate(
    ([name, text]) =>
      new Promise<Result>((resolve) => {
        indexedDB.open('quorvi').onsuccess = ({ target }) => {
          const database = (target as IDBOpenDBRequest).result;
          const transaction = database.transaction('values', 'readwrite');
          const values = transaction.objectStore('values');
          const request = text === undefined ? values.get(name) : values.put(text, name);
          transaction.oncomplete = () => resolve(request.result as Result);
        };
      }),
    [key, value] as const,
  );

export const stored = (page: Page, key: string) => inDatabase<string | undefined>(page, [key]);

export const storeJson = (page: Page, key: string, value: unknown) =>
  inDatabase<unknown>(page, [key, JSON.stringify(value)]);
