import { type Files } from '@/platform/files.types';

/** A page cannot change a file: what was written is kept here and found under the old address. */
const written = new Map<string, Blob>();

const blobOf = async (uri: string) => written.get(uri) ?? (await fetch(uri)).blob();

export const files: Files = {
  readBytes: async (uri) => new Uint8Array(await new Response(await blobOf(uri)).arrayBuffer()),
  writeBytes: async (uri, bytes) => {
    written.set(uri, new Blob([bytes as Uint8Array<ArrayBuffer>]));
  },
  remove: async (uri) => {
    written.delete(uri);
    URL.revokeObjectURL(uri);
  },
  requestBody: blobOf,
};
