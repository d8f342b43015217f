import { files } from '@/platform/files/files';
import { requireStoredName } from '../files/storedName';
import { type PhotoLibrary } from './photoLibrary.types';

/** The browser may still be reading the blob after `click()` returns. */
const REVOKE_DELAY_MS = 60_000;

/** Browsers have no photo library, so the photo is downloaded. */
export const photoLibrary: PhotoLibrary = {
  save: async (uri) => {
    const url = URL.createObjectURL((await files.requestBody(uri)) as Blob);
    const link = document.createElement('a');
    link.href = url;
    link.download = requireStoredName(uri);
    link.click();
    setTimeout(() => URL.revokeObjectURL(url), REVOKE_DELAY_MS);
  },
};
