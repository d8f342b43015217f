import * as MediaLibrary from 'expo-media-library';
import { type PhotoLibrary } from '@/platform/photoLibrary.types';

export const photoLibrary: PhotoLibrary = { save: (uri) => MediaLibrary.saveToLibraryAsync(uri) };
