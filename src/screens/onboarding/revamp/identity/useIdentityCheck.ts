/*
 * Runs the identity check: it holds both forms, works out the stage and carries out each save. The
 * stage comes from the profile and from saves made here, and going back shows the information form
 * again without losing that progress. Photos and the ids of uploaded files are mirrored to the
 * drafts store until the step is completed. Each press goes through runExclusive: the information
 * is checked and saved, then the photos are uploaded one by one and their ids saved, and last the
 * worker goes on to the store choice or is activated. A failed save leaves the stage as it is, so
 * the press can be repeated.
 */
import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type OnboardingData, type UserDataUpdate } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { DraftActions } from '@/store/drafts';
import { store } from '@/store/store';
import { alertNetworkError } from '../../shared/alertNetworkError';
import { getPrecisePosition } from '../../shared/getPrecisePosition';
import { postDataInvoicingUser } from '../../shared/registrationApi';
import { hasErrors } from '../../shared/registrationRules';
import { uploadPicture } from '../../shared/uploadPicture';
import { useFormFields } from '../../shared/useFormFields';
import { useProfileWrites } from '../../shared/useProfileWrites';
import { usePhase3Flag } from '../frame/usePhase3Flag';
import {
  documentErrors,
  documentsBody,
  type DocumentUpload,
  type FileIds,
  photosIn,
  requiredPhotos,
  withoutVehiclePhotos,
} from './documentRules';
import {
  activationBody,
  answersIn,
  cleanInformation,
  duplicateQuery,
  emptyInformation,
  type IdentityStage,
  identityStageOf,
  identityStages,
  informationBody,
  informationErrors,
  ownNumbers,
  savedInformation,
  type UserInformation,
  validationsOf,
  withoutPlate,
} from './identityRules';

/**
 * The answer may be null, so its fields are read with optional chaining and a null answer means no
 * duplicate.
 */
type Duplicates = { documentNumberExist?: boolean; plateNumberExist?: boolean } | null;

export function useIdentityCheck(
  { navigation, route }: ScreenProps<'KnowYourCostumerScreen'>,
  scrollView: RefObject<ScrollView | null>,
  onboardingData: OnboardingData | undefined,
) {
  const profile = useSession();
  const { saveProfile, saveSettings } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const information = useFormFields(emptyInformation);
  // Uploading the photos takes long, so they outlast a restart of the app.
  const [kept] = useState(() => store.getState().drafts.documents);
  // Expiry dates are not part of the draft, so after a restart they have to be picked again.
  const documents = useFormFields<DocumentUpload>(kept?.photos ?? {});
  // Keyed by the photo's local value and not by its PhotoKey, so a retaken photo with another
  // local value does not reuse the old id.
  const [fileIds, setFileIds] = useState(kept?.fileIds ?? {});
  const [imageProgress, setImageProgress] = useState(0);

  // This only ever advances, through a save or a profile that already has the data.
  const [reachedStage, setReachedStage] = useState<IdentityStage>('information');
  const profileStage = identityStageOf(profile.shopperDetails);
  // State is set while rendering, which React allows under a condition that soon turns false: once
  // reachedStage has caught up, the comparison fails. An effect would first paint the earlier
  // stage.
  if (identityStages.indexOf(profileStage) > identityStages.indexOf(reachedStage)) {
    setReachedStage(profileStage);
  }
  // Until the photos are sent, the worker can go back.
  const [isCorrecting, setCorrecting] = useState(route.params?.isCorrecting === true);
  // Correcting has an effect in 'documents' only. Once the stage is 'completed' the flag is
  // ignored, so submitted photos cannot be stepped back from.
  const stage = isCorrecting && reachedStage === 'documents' ? 'information' : reachedStage;

  const validations = validationsOf(profile);
  const { typeOfCar } = validations;
  /** The one that the plate and the photos belong to. */
  const [vehicleType, setVehicleType] = useState(kept?.vehicleType);
  // Waits for userId, because before that the type would read as 'none' and wipe a draft made for
  // a car. If the kept type equals the profile's, the kept photos stay.
  if (profile.userId && vehicleType !== typeOfCar) {
    setVehicleType(typeOfCar);
    information.setValues(withoutPlate);
    documents.setValues(withoutVehiclePhotos);
  }

  const photos = documents.values;
  useEffect(() => {
    // Until the vehicle type is known there is nothing to store, and writing now could replace a
    // stored draft.
    if (vehicleType === undefined) return;
    const isSaved = reachedStage === 'completed';
    // Completing the step stores undefined, which removes the draft. Before that, each change of a
    // photo or file id is written.
    const draft = isSaved ? undefined : { vehicleType, photos: photosIn(photos), fileIds };
    store.dispatch(DraftActions.setDocuments(draft));
  }, [vehicleType, photos, fileIds, reachedStage]);

  // Once only, and around what the worker has typed while the options failed to load.
  const [isFilled, setFilled] = useState(false);
  // Needs the options and the loaded profile, because savedInformation matches the saved answers
  // against the options on offer.
  if (onboardingData && profile.userId && !isFilled) {
    setFilled(true);
    // Answers already typed are spread last and win over the saved ones. Since answersIn drops
    // empty fields, an untouched field does not blank a saved answer.
    information.setValues((typed) => ({
      ...savedInformation(profile, onboardingData),
      ...answersIn(typed),
    }));
  }

  const hasStoreChoice = usePhase3Flag(profile.country, stage);
  // Sent along with the analytics events.
  const worker = { vehicleType: typeOfCar, jobType: profile.userType };

  // Resolves to false after telling the worker of the error, so callers just stop and show nothing
  // more.
  async function postUserInfoData(params: UserDataUpdate): Promise<boolean> {
    const { error, traceId } = await saveProfile(params);
    if (error) {
      errorTrack(new Error('update-user-onboarding'), { error, params, traceId });
      alertNetworkError(traceId);
      return false;
    }
    // Not awaited, so the caller can move to the next stage without waiting for it.
    void profile.updateUserData();
    return true;
  }

  /** Resolves to whether neither the document nor the plate belongs to another account. */
  async function checkDuplicates(values: UserInformation): Promise<boolean> {
    const url = `${k.api.USER_EXISTS_V2}?${duplicateQuery(values, validations)}`;
    const { data, error, traceId } = await getResponse<Duplicates>(url);
    if (error) {
      errorTrack(new Error('plate-number-exists'), { error, traceId });
      alertNetworkError(traceId);
      // A failed check counts as not passed, as the answer is unknown.
      return false;
    }
    // A worker who corrects saved data would otherwise be stopped by their own number.
    const own = ownNumbers(values, profile);
    const isPlateTaken = data?.plateNumberExist && !own.plateNumber;
    const isDocumentTaken = data?.documentNumberExist && !own.documentNumber;
    // Both tests run, so a taken plate and a taken document number are reported together.
    if (isPlateTaken) {
      information.addErrors({ plateNumber: strings.signupErrorPlateNumberExists });
    }
    if (isDocumentTaken) {
      information.addErrors({ documentNumber: strings.signupErrorDocumentNumberExists });
      analyticsTrack('VIEW_ERROR_DUPLICATED_ID', worker);
    }
    return !isPlateTaken && !isDocumentTaken;
  }

  async function updateUserInformation() {
    // The cleaned copy is used for the checks, the query and the body, while the form keeps what
    // was typed.
    const values = cleanInformation(information.values, validations);
    const errors = informationErrors(values, validations);
    Keyboard.dismiss();
    // Set before the duplicate check, which adds its own messages; setting these afterwards would
    // replace them.
    information.setErrors(errors);
    // The duplicate check is awaited first, so one press can show its errors together with the
    // format errors. Either kind stops the save.
    if (!(await checkDuplicates(values)) || hasErrors(errors)) return;
    scrollView.current?.scrollTo({ y: 0, animated: true });

    // The position is asked for after the checks, so a rejected form does not wait for it.
    const body = informationBody(values, profile, await getPrecisePosition());
    analyticsTrack('SELECT_IDENTIFICATION_INFO', { source: 'DOCUMENTS_SCREEN', ...worker });
    if (!(await postUserInfoData(body))) {
      // If only the response was lost, the number is now the worker's own, and no duplicate.
      return void profile.updateUserData(undefined, { isSilent: true });
    }
    // Both calls are needed: with the correcting flag still set, stage would remain 'information'
    // even after the save.
    setReachedStage('documents');
    setCorrecting(false);
  }

  /**
   * One at a time, to spare a slow network. Undefined if an upload fails; the next try sends only what
   * is missing.
   */
  async function uploadPictures(): Promise<FileIds | undefined> {
    const ids: FileIds = {};
    // Follows the order of requiredPhotos, whose index also drives the progress.
    for (const [index, key] of requiredPhotos(validations).entries()) {
      const photo = documents.values[key];
      // uploadDocuments has already refused a missing required photo, so this mainly narrows the
      // type.
      if (!photo) continue;
      const id =
        fileIds[photo.local] ?? (await uploadPicture(photo, { allowsMockedLocation: true }));
      // void makes the function return undefined, which the caller reads as a failure. Ids gained
      // before it stay in fileIds: if the second of three uploads fails, the next press reuses the
      // first id and starts with the second photo.
      if (!id) return void documents.addErrors({ [key]: strings.imageNoUploadedError });
      // Updates from the latest state, since fileIds in this closure dates from the start of the
      // run and would drop ids added by earlier rounds.
      setFileIds((known) => ({ ...known, [photo.local]: id }));
      ids[key] = id;
      // Counts finished photos, so it is 1 after the first, also when that photo's id was reused.
      setImageProgress(index + 1);
    }
    return ids;
  }

  async function uploadDocuments() {
    const errors = documentErrors(documents.values, validations);
    // Set even when there are no errors, which clears the messages of an earlier try.
    documents.setErrors(errors);
    if (hasErrors(errors)) return;

    // Resets the count of an earlier try before the loop starts again.
    setImageProgress(0);
    scrollView.current?.scrollToEnd();
    const ids = await uploadPictures();
    if (!ids) return;

    // Uses the returned ids and not the fileIds state, which is still the old value in this
    // closure.
    const body = documentsBody(documents.values, ids, profile, await getPrecisePosition());
    analyticsTrack('SELECT_DOCUMENTS_PHOTOS', { source: 'DOCUMENTS_SCREEN', ...worker });
    if (!(await postUserInfoData(body))) return;
    setReachedStage('completed');
    // stage is the value from the press and is not changed by the line above, so the report is
    // sent only for a press made in 'documents'. It is not awaited and does not hold up the
    // worker.
    if (stage === 'documents') void updateStageInERP(STAGES_ERP.BASIC_INFO);
  }

  // The settings must be saved before the store screen opens; on an error the worker stays here
  // and can press again.
  async function goToStoreChoice() {
    const { error } = await saveSettings({ storeId: 0, brandId: 0 });
    if (!error) return navigation.navigate('StoreSelectionScreen');
    errorTrack(new Error('update-storeId-initial-value'), { error });
    showAlert(strings.networkError);
  }

  async function activate() {
    // Without a successful activation there is neither an invoicing request nor a move to the app.
    if (!(await postUserInfoData(activationBody(profile, await getPrecisePosition())))) return;
    await postDataInvoicingUser(profile.phone);
    navigation.navigate('App');
  }

  function finishOnboarding() {
    analyticsTrack('SELECT_IDEAL_STORE', {
      source: 'PRE_STORE_SCREEN',
      vehicleType: profile.shopperDetails.vehicle?.type,
      jobType: profile.userType,
    });
    // The sheet appears once hasStoreChoice is defined, so undefined does not end up in activate
    // through it.
    return hasStoreChoice ? goToStoreChoice() : activate();
  }

  const { goBack } = useStable({
    goBack: () => {
      // Leaving during a save could change the stage under a running request.
      if (isBusy) return;
      // From 'documents' this alone switches the screen to the information form, as stage is
      // derived from it. From 'information' the signup screen is opened as well.
      setCorrecting(true);
      // On top, as going back to an earlier one would lose the photos and what was not saved yet.
      if (stage === 'information') return navigation.push('SignupScreen');
      scrollView.current?.scrollTo({ y: 0, animated: false });
    },
  });

  return {
    stage,
    goBack: stage === 'completed' ? undefined : goBack,
    isBusy,
    hasStoreChoice,
    validations,
    information,
    documents,
    imageProgress,
    onNextButtonPress: () =>
      void runExclusive(stage === 'information' ? updateUserInformation : uploadDocuments),
    // Shares runExclusive with the next button, so the two handlers are guarded together and one
    // isBusy covers both.
    finishOnboardingPress: () => void runExclusive(finishOnboarding),
  };
}
