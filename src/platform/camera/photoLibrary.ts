import { Asset, requestPermissionsAsync } from 'expo-media-library';
// The main entry's `saveToLibraryAsync` only throws.
import { saveToLibraryAsync } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { files } from '@/platform/files/files';
import { type PhotoLibrary } from './photoLibrary.types';

/** On iOS `saveToLibraryAsync` writes a new picture, which lacks the EXIF data. */
async function addFile(uri: string) {
  // Write-only.
  await requestPermissionsAsync(true);
  await Asset.create(uri);
}

export const photoLibrary: PhotoLibrary = {
  save: async (uri) => {
    const file = await files.resolveUri(uri);
    await (Platform.OS === 'ios' ? addFile(file) : saveToLibraryAsync(file));
  },
};
