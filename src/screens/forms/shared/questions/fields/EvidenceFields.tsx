/*
 * Connects photo and signature questions to the `page` context, which supplies the user, the task
 * and the callbacks to the page. For a signature it also works out the locations to compare with
 * and the allowed distance.
 */
import { type ImageAnswer } from '@/model/Form';
import { isPickingOnly } from '@/services/quests/taskKinds';
import { readRecord } from '@/store/readRecord';
import { ImageInput } from '../evidence/ImageInput';
import { SignaturePad } from '../evidence/SignaturePad';
import { type FieldProps } from '../fields.types';

/** In kilometres. */
const DEFAULT_RADIUS_KM = 3;

/**
 * The cast is needed because `FieldProps` allows every kind of answer; the registry must use this
 * component for image questions only.
 */
export const PhotoField = ({ page, answer, ...field }: FieldProps) => (
  <ImageInput
    {...field}
    answer={answer as ImageAnswer[] | null | undefined}
    userId={page.userId}
    questId={page.questId}
    countSoftReject={page.quest?.countSoftReject}
    awaitAnswer={page.awaitAnswer}
    readAnswer={page.readAnswer}
  />
);

/** The locations a signature must be near, or null when no check applies. */
function dropOffPoints({ quest, isFooter }: FieldProps['page']) {
  // Only an explicit true on the order or the brand turns the check off; a missing flag leaves it
  // on.
  const order = quest?.pickingAndDelivery;
  if (!order || !isFooter || order.ignoreDropOffValidation === true) return null;
  if (quest.meta?.brand?.ignoreDropOffValidation === true) return null;
  // The worker who delivers the order signs for it at the store.
  if (isPickingOnly(quest)) return null;
  // The record is read during render, so a later correction is picked up at the next render. A
  // missing one leaves undefined in the list, which `Point` allows.
  const corrected = readRecord(quest.id)?.addressSuggested.dropOffLocation;
  return [order.dropOffLocation, order.reverseGeolocation, corrected];
}

export function SignatureField({ page, answer, ...field }: FieldProps) {
  // `||` replaces a missing, zero or non-numeric distance with the default: "1.5" gives 1.5 km,
  // "abc" gives 3.
  const radius = Number(page.quest?.meta?.store?.dropOffValidationDistance) || DEFAULT_RADIUS_KM;
  return (
    <SignaturePad
      {...field}
      answer={answer as ImageAnswer[] | null | undefined}
      userId={page.userId}
      questId={page.questId}
      checkLocation={dropOffPoints(page)}
      validationDistance={radius}
      validatedLocationCallback={page.onCheckLocation}
    />
  );
}
