import { files } from '@/platform/files/files';
import { store } from '@/store/store';

/** Matches how long a submitted task's record is kept. */
const MAX_AGE_MS = 3 * 24 * 60 * 60 * 1000;

let hasRun = false;

/** Once per app run, deletes old photos that the Redux state no longer refers to. */
export async function prunePhotos(): Promise<void> {
  if (hasRun) return;
  hasRun = true;
  let stateJson: string | undefined;
  await files.prune(Date.now() - MAX_AGE_MS, (name) =>
    (stateJson ??= JSON.stringify(store.getState())).includes(name),
  );
}
