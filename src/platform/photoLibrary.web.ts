import { type PhotoLibrary } from '@/platform/photoLibrary.types';

/** A browser has no photo library. */
export const photoLibrary: PhotoLibrary = { save: async () => {} };
