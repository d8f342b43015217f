import { useEffect, useState } from 'react';
import { files } from '@/platform/files/files';

type ResolvedPhoto = { local: string; uri: string };

/**
 * Resolves stored photo paths to displayable URIs, in order. Photos from an earlier app launch need
 * an async lookup.
 */
export function usePhotoUris(locals: readonly string[]): ResolvedPhoto[] {
  const [found, setFound] = useState<Readonly<Record<string, string>>>({});
  const missing = locals.filter((local) => !(local in found)).join('\n');

  useEffect(() => {
    if (!missing) return;
    let isStale = false;
    const find = async (local: string) => [
      local,
      // A missing file keeps its slot so that the worker can discard it.
      await files.resolveUri(local).catch(() => local),
    ];
    void Promise.all(missing.split('\n').map(find)).then((entries) => {
      if (!isStale) setFound((known) => ({ ...known, ...Object.fromEntries(entries) }));
    });
    return () => {
      isStale = true;
    };
  }, [missing]);

  return locals.flatMap((local) => {
    const uri = found[local];
    return uri ? [{ local, uri }] : [];
  });
}
