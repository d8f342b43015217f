import * as MediaLibrary from 'expo-media-library';
import { files } from '@/platform/files';
import { type PhotoLibrary } from '@/platform/photoLibrary.types';

export const photoLibrary: PhotoLibrary = {
  save: async (uri) => MediaLibrary.saveToLibraryAsync(await files.addressOf(uri)),
};
