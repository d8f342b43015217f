import { files } from '@/platform/files/files';

/** Nobody waits for it, and a file that stays does no harm. */
export function deleteImages(paths: string[]): void {
  for (const path of paths) files.remove(path).catch(() => undefined);
}
