// The main entry's `saveToLibraryAsync` only throws.
import { saveToLibraryAsync } from 'expo-media-library/legacy';
import { files } from '@/platform/files/files';
import { type PhotoLibrary } from './photoLibrary.types';

export const photoLibrary: PhotoLibrary = {
  save: async (uri) => saveToLibraryAsync(await files.resolveUri(uri)),
};
