// The package's main entry has a function of this name too, which only throws.
import { saveToLibraryAsync } from 'expo-media-library/legacy';
import { files } from '@/platform/files/files';
import { type PhotoLibrary } from './photoLibrary.types';

export const photoLibrary: PhotoLibrary = {
  save: async (uri) => saveToLibraryAsync(await files.resolveUri(uri)),
};
