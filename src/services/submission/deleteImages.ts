import { files } from '@/platform/files/files';

const deleted = new Set<string>();

/** Since the app was started. */
export const isDeleted = (path: string): boolean => deleted.has(path);

/** Fire and forget: a leftover file does no harm. */
export function deleteImages(paths: string[]): void {
  for (const path of paths) {
    deleted.add(path);
    files.remove(path).catch(() => undefined);
  }
}
