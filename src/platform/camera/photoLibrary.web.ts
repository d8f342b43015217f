import { files } from '@/platform/files/files';
import { requireStoredName } from '../files/storedName';
import { type PhotoLibrary } from './photoLibrary.types';

/** The browser may still be reading the file when the press is over. */
const READING_MS = 60_000;

/** A browser has no photo library; the worker finds the picture among the downloads. */
export const photoLibrary: PhotoLibrary = {
  save: async (uri) => {
    const url = URL.createObjectURL((await files.requestBody(uri)) as Blob);
    const link = document.createElement('a');
    link.href = url;
    link.download = requireStoredName(uri);
    link.click();
    setTimeout(() => URL.revokeObjectURL(url), READING_MS);
  },
};
