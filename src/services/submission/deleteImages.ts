import { files } from '@/platform/files/files';

/** Fire and forget: a leftover file does no harm. */
export function deleteImages(paths: string[]): void {
  for (const path of paths) files.remove(path).catch(() => undefined);
}
