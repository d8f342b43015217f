import { launchImageLibraryAsync } from 'expo-image-picker';
import { type PickPhotos } from '@/platform/gallery.types';
import { QUALITY } from './pictureQuality';

export const pickPhotos: PickPhotos = async () => {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: true,
    orderedSelection: true,
    quality: QUALITY,
  });
  return (assets ?? []).map(({ uri }) => uri);
};
