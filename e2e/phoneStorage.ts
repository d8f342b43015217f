import { type Page } from '@playwright/test';
import { type Scene } from './steps';

/** Reads or writes one value of the app's asynchronous storage, which is IndexedDB in a browser. */
const inDatabase = <Result>(
  page: Page,
  [key, value]: [key: string, value?: string],
): Promise<Result> =>
  page.evaluate(
    ([name, text]) =>
      new Promise<Result>((resolve) => {
        const opening = indexedDB.open('quorvi', 1);
        opening.onupgradeneeded = () => opening.result.createObjectStore('values');
        opening.onsuccess = () => {
          const transaction = opening.result.transaction('values', 'readwrite');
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

type Seed = { storage: Record<string, unknown>; kvstorage: Record<string, unknown> };

/** Fills both storages from an empty page of the app's origin, before the app itself opens. */
export async function seedStorage({ app, backend }: Scene, { storage, kvstorage }: Seed) {
  const url = `${backend.url}/empty`;
  await app.route(url, (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  await app.goto(url);
  await app.unroute(url);
  await app.evaluate((entries) => {
    for (const [key, value] of entries)
      localStorage.setItem(`quorvi:${key}`, JSON.stringify(value));
  }, Object.entries(kvstorage));
  for (const [key, value] of Object.entries(storage)) {
    if (value === undefined) continue;
    await inDatabase(app, [key, typeof value === 'string' ? value : JSON.stringify(value)]);
  }
}
