import { jpegOf } from '../files/jpeg.web';
import { type PickPhotos } from './gallery.types';
import { QUALITY } from './pictureQuality';

const chooseFiles = () =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: 'image/*', multiple: true });
    input.addEventListener('change', () => resolve(Array.from(input.files ?? [])));
    input.addEventListener('cancel', () => resolve([]));
    input.click();
  });

async function compress(file: File): Promise<string> {
  const bitmap = await createImageBitmap(file);
  const { width, height } = bitmap;
  const jpeg = await jpegOf(width, height, QUALITY, (context) => context.drawImage(bitmap, 0, 0));
  bitmap.close();
  return URL.createObjectURL(jpeg);
}

export const pickPhotos: PickPhotos = async () => Promise.all((await chooseFiles()).map(compress));
