import { type RefObject } from 'react';
import { type View } from 'react-native';
import { files } from '../files/files.web';
import { jpegOf } from '../files/jpeg.web';
import { type Drawing } from './signaturePad.types';
import { INK, PEN } from './strokes';

/** Replays the strokes on a canvas. */
export async function saveSignature(
  _pad: RefObject<View | null>,
  { strokes, width, height }: Drawing,
): Promise<string> {
  const scale = window.devicePixelRatio;
  const picture = await jpegOf(width * scale, height * scale, 0.9, (context) => {
    context.scale(scale, scale);
    Object.assign(context, {
      strokeStyle: INK,
      lineWidth: PEN,
      lineCap: 'round',
      lineJoin: 'round',
    });
    for (const stroke of strokes) context.stroke(new Path2D(stroke));
  });
  return files.keep(URL.createObjectURL(picture));
}
