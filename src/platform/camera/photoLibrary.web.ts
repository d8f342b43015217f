import { files } from '@/platform/files/files';
import { download } from '../files/download.web';
import { requireStoredName } from '../files/storedName';
import { type PhotoLibrary } from './photoLibrary.types';

/** Browsers have no photo library, so the photo is downloaded. */
export const photoLibrary: PhotoLibrary = {
  save: async (uri) => {
    const url = URL.createObjectURL((await files.requestBody(uri)) as Blob);
    download(url, requireStoredName(uri));
  },
};
