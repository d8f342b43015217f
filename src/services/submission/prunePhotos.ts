import { files } from '@/platform/files/files';
import { store } from '@/store/store';

/** A task that was handed in is forgotten after as long. */
const KEPT_MS = 3 * 24 * 60 * 60 * 1000;

let isDone = false;

/** Once in a session, photos of tasks that are over make room on the phone. */
export async function prunePhotos(): Promise<void> {
  if (isDone) return;
  isDone = true;
  let known: string | undefined;
  await files.prune(Date.now() - KEPT_MS, (name) =>
    (known ??= JSON.stringify(store.getState())).includes(name),
  );
}
