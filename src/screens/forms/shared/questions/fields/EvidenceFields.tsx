import { type ImageAnswer } from '@/model/Form';
import { ImageInput } from '../evidence/ImageInput';
import { SignaturePad } from '../evidence/SignaturePad';
import { type FieldProps } from '../fields.types';

/** Kilometres. */
const DEFAULT_RADIUS = 3;

export const PhotoField = ({ page, answer, ...field }: FieldProps) => (
  <ImageInput
    {...field}
    answer={answer as ImageAnswer[] | null | undefined}
    userId={page.userId}
    questId={page.questId}
    countSoftReject={page.quest?.countSoftReject}
    awaitAnswer={page.awaitAnswer}
  />
);

/** At a customer's door the worker has to be near it. Work without an order has no door. */
function doorOf({ quest, isFooter }: FieldProps['page']) {
  const order = quest?.pickingAndDelivery;
  if (!order || !isFooter || order.ignoreDropOffValidation === true) return null;
  if (quest.meta?.brand?.ignoreDropOffValidation === true) return null;
  return [order.dropOffLocation, order.reverseGeolocation] satisfies unknown[];
}

export function SignatureField({ page, answer, ...field }: FieldProps) {
  const radius = Number(page.quest?.meta?.store?.dropOffValidationDistance ?? DEFAULT_RADIUS);
  const door = doorOf(page);
  return (
    <SignaturePad
      {...field}
      answer={answer as ImageAnswer[] | null | undefined}
      userId={page.userId}
      questId={page.questId}
      checkLocation={door && [door[0], door[1]]}
      validationDistance={radius}
      validatedLocationCallback={page.onCheckLocation}
    />
  );
}
