import {
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';
import { type PickPhotos } from './gallery.types';
import { QUALITY } from './pictureQuality';

export const pickPhotos: PickPhotos = async () => {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: true,
    orderedSelection: true,
    quality: QUALITY,
    // iOS would otherwise return HEIC, which neither the backend nor browsers can read.
    preferredAssetRepresentationMode: Representation.Compatible,
  });
  return (assets ?? []).map(({ uri }) => uri);
};
