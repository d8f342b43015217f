import { useEffect, useState } from 'react';
import { files } from '@/platform/files/files';

export type ResolvedPhoto = { local: string; uri: string };

/**
 * Where photos can be shown from now, in their order. Those that were taken before the app was
 * opened have to be found first.
 */
export function usePhotoUris(locals: readonly string[]): ResolvedPhoto[] {
  const [found, setFound] = useState<Readonly<Record<string, string>>>({});
  const missing = locals.filter((local) => !(local in found)).join('\n');

  useEffect(() => {
    if (!missing) return;
    let isOld = false;
    const find = async (local: string) => [
      local,
      // A picture that is gone keeps its place, where it can be discarded.
      await files.resolveUri(local).catch(() => local),
    ];
    void Promise.all(missing.split('\n').map(find)).then((entries) => {
      if (!isOld) setFound((known) => ({ ...known, ...Object.fromEntries(entries) }));
    });
    return () => {
      isOld = true;
    };
  }, [missing]);

  return locals.flatMap((local) => {
    const uri = found[local];
    return uri ? [{ local, uri }] : [];
  });
}
