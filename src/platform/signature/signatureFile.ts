import { type RefObject } from 'react';
import { type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { files } from '../files/files';
import { type Drawing } from './signaturePad.types';

/** The sheet is photographed as it lies there, white as it is. */
export const saveSignature = async (sheet: RefObject<View | null>, _drawing: Drawing) =>
  files.keep(await captureRef(sheet, { format: 'jpg', quality: 0.9, result: 'tmpfile' }));
