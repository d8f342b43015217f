import { type RefObject } from 'react';
import { type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import { files } from '../files/files';
import { type Drawing } from './signaturePad.types';

/** Takes a screenshot of the pad, including its white background. */
export const saveSignature = async (pad: RefObject<View | null>, _drawing: Drawing) =>
  files.keep(await captureRef(pad, { format: 'jpg', quality: 0.9, result: 'tmpfile' }));
