import { useState } from 'react';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLatest } from '@/lib/useLatest';
import { strings } from '@/locales';
import { type ImageAnswer } from '@/model/Photo';
import { hasErrors } from '@/screens/onboarding/shared/registrationRules';
import { uploadPicture } from '@/screens/onboarding/shared/uploadPicture';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { evaluateFlag, featureFlags } from '@/services/flags';

/** In display and upload order. */
export const photoSlots = [
  { field: 'frontSideId', label: 'documentFrontPicture', missing: 'emptyDocumentFrontPicture' },
  { field: 'backSideId', label: 'documentBackPicture', missing: 'emptyDocumentBackPicture' },
  { field: 'selfieId', label: 'selfiePicture', missing: 'emptySelfiePicture' },
] as const;

type PhotoField = (typeof photoSlots)[number]['field'];
export type PhotoIds = Partial<Record<PhotoField, string>>;

/** Both sides of the identity document, and a selfie with it. */
export function useIdentityPhotos() {
  const form = useFormFields<Partial<Record<PhotoField, ImageAnswer | null>>>({});
  // Keyed by photo, so that an upload that outlives its photo is not credited to the next one.
  const [fileIds] = useState(() => new WeakMap<ImageAnswer, string>());
  const [progress, setProgress] = useState(0);
  const shown = useLatest(form.values);
  const isMounted = useIsMounted();

  function change(field: PhotoField, photo: ImageAnswer | null) {
    if (!photo || !form.values[field]) form.change(field, photo);
  }

  /** Marks the missing photos, and returns whether there are none. */
  function validate(): boolean {
    const errors = Object.fromEntries(
      photoSlots.map(({ field, missing }) => [field, form.values[field] ? '' : strings[missing]]),
    );
    form.setErrors(errors);
    return !hasErrors(errors);
  }

  /** A tap can land before the overlay is up, and the session can end during an upload. */
  const isWithdrawn = () =>
    !isMounted.current ||
    photoSlots.some(({ field }) => shown.current[field] !== form.values[field]);

  /** Uploads what is still missing. Resolves to undefined after a failure or a discarded photo. */
  async function upload(): Promise<PhotoIds | undefined> {
    const allowsMockedLocation = evaluateFlag(featureFlags.MOCK_GPS);
    const ids: PhotoIds = {};
    for (const [index, { field }] of photoSlots.entries()) {
      const photo = form.values[field];
      if (!photo) return undefined;
      if (!fileIds.has(photo)) {
        const id = await uploadPicture(photo, { allowsMockedLocation });
        if (!id) return undefined;
        fileIds.set(photo, id);
        if (isWithdrawn()) return undefined;
        setProgress(index + 1);
      }
      ids[field] = fileIds.get(photo);
    }
    return ids;
  }

  const { values, errors, errorReports } = form;
  return { values, errors, errorReports, progress, change, validate, upload };
}

export type IdentityPhotos = ReturnType<typeof useIdentityPhotos>;
