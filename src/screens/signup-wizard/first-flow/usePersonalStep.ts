/*
 * Runs the personal data step: checks the form and the photos, uploads the photos, saves the
 * answers together with the returned photo ids and moves on to the second step. A failed check,
 * upload or save ends the submit early and leaves the worker on the form. The session supplies the
 * names and CRM data that go into the request, and is refreshed after the save.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { patchPrivacyPolicy } from '@/screens/onboarding/shared/registrationApi';
import { cleanNames, hasErrors } from '@/screens/onboarding/shared/registrationRules';
import { useFormFields } from '@/screens/onboarding/shared/useFormFields';
import { analyticsTrack } from '@/services/analytics';
import { countries, getCountryMetaData } from '@/services/format/countries';
import { getCurrentLocation } from '@/services/location/location';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { namesOf } from '../profileFields';
import { useGoToStep } from '../useGoToStep';
import { useIdentityPhotos } from '../useIdentityPhotos';
import { useSignupWrites } from '../useSignupWrites';
import { emptyPersonalForm, personalBody, personalErrors, personalEvent } from './firstFlowRules';

/** Sends nothing with location services off, and null coordinates if the fix fails. */
async function updatePrivacyPolicy() {
  const fix = await getCurrentLocation().catch(() => ({ location: null }));
  if (fix) void patchPrivacyPolicy(fix.location);
}

export function usePersonalStep(navigation: ScreenNavigation<'SignupStep1Screen'>) {
  const session = useSession();
  const { postUserData } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  const { isBusy, runExclusive } = useExclusive();
  const form = useFormFields(emptyPersonalForm);
  const photos = useIdentityPhotos();
  // The lazy initialiser reads the country once, so the set of fields cannot change while the step
  // is mounted.
  const [isChile] = useState(() => getCountryMetaData().cca2 === countries.CL.cca2);

  async function submit() {
    const values = cleanNames(form.values, namesOf(session));
    const errors = personalErrors(values, session, isChile);
    form.setErrors(errors);
    // The photo check stands first so that it runs even when the fields have errors; the other way
    // round, && would skip it.
    const isValid = photos.validate() && !hasErrors(errors);
    // Tracked before the early return, so a failed attempt is recorded too, with success false.
    analyticsTrack('sign_up_next', personalEvent(values, session, isValid));
    if (!isValid) return;

    const photoIds = await photos.upload();
    if (!photoIds) return;
    const isSaved = await postUserData(personalBody(values, session, isChile, photoIds));
    // Started after a failed save as well, but awaited only after a successful one.
    const policyUpdate = updatePrivacyPolicy();
    // The position can take half a minute, too long to keep the form covered.
    if (!isSaved) return;
    await policyUpdate;
    void session.updateUserData();
    goToStep('SignupStep2Screen');
  }

  return { form, photos, isChile, isBusy, onNextButtonPress: () => void runExclusive(submit) };
}
