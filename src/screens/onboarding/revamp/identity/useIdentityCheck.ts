import { type RefObject, useState } from 'react';
import { Keyboard, type ScrollView } from 'react-native';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { type UserDataUpdate } from '@/model/Onboarding';
import { showAlert } from '@/platform/dialogs/alert';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { analyticsTrack } from '@/services/analytics';
import { getResponse } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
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
  requiredPhotos,
} from './documentRules';
import {
  activationBody,
  cleanInformation,
  duplicateQuery,
  emptyInformation,
  type IdentityStage,
  identityStageOf,
  identityStages,
  informationBody,
  informationErrors,
  type UserInformation,
  validationsOf,
} from './identityRules';

type Duplicates = { documentNumberExist?: boolean; plateNumberExist?: boolean } | null;

export function useIdentityCheck(
  navigation: ScreenNavigation<'KnowYourCostumerScreen'>,
  scrollView: RefObject<ScrollView | null>,
) {
  const profile = useSession();
  const { saveProfile, saveSettings } = useProfileWrites();
  const { isBusy, runExclusive } = useExclusive();
  const information = useFormFields(emptyInformation);
  const documents = useFormFields<DocumentUpload>({});
  const [imageProgress, setImageProgress] = useState(0);

  // The stage only ever advances, through a save or a profile that already has the data.
  const [stage, setStage] = useState<IdentityStage>('information');
  const profileStage = identityStageOf(profile.shopperDetails);
  if (identityStages.indexOf(profileStage) > identityStages.indexOf(stage)) setStage(profileStage);

  const hasStoreChoice = usePhase3Flag(profile.country, stage);
  const validations = validationsOf(profile);
  const worker = { vehicleType: validations.typeOfCar, jobType: profile.userType };

  async function postUserInfoData(params: UserDataUpdate): Promise<boolean> {
    const { error, traceId } = await saveProfile(params);
    if (error) {
      errorTrack(new Error('update-user-onboarding'), { error, params, traceId });
      alertNetworkError(traceId);
      return false;
    }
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
      return false;
    }
    if (data?.plateNumberExist) {
      information.addErrors({ plateNumber: strings.signupErrorPlateNumberExists });
    }
    if (data?.documentNumberExist) {
      information.addErrors({ documentNumber: strings.signupErrorDocumentNumberExists });
      analyticsTrack('VIEW_ERROR_DUPLICATED_ID', worker);
    }
    return !data?.plateNumberExist && !data?.documentNumberExist;
  }

  async function updateUserInformation() {
    const values = cleanInformation(information.values, validations);
    const errors = informationErrors(values, validations);
    Keyboard.dismiss();
    information.setErrors(errors);
    if (!(await checkDuplicates(values)) || hasErrors(errors)) return;
    scrollView.current?.scrollTo({ y: 0, animated: true });

    const body = informationBody(values, profile, await getPrecisePosition());
    analyticsTrack('SELECT_IDENTIFICATION_INFO', { source: 'DOCUMENTS_SCREEN', ...worker });
    if (await postUserInfoData(body)) setStage('documents');
  }

  /** One at a time, to spare a slow network. Undefined if an upload fails. */
  async function uploadPictures(): Promise<FileIds | undefined> {
    const ids: FileIds = {};
    for (const [index, key] of requiredPhotos(validations).entries()) {
      const photo = documents.values[key];
      if (!photo) continue;
      ids[key] = await uploadPicture(photo, { allowsMockedLocation: true });
      if (!ids[key]) return void documents.addErrors({ [key]: strings.imageNoUploadedError });
      setImageProgress(index + 1);
    }
    return ids;
  }

  async function uploadDocuments() {
    const errors = documentErrors(documents.values, validations);
    documents.setErrors(errors);
    if (hasErrors(errors)) return;

    setImageProgress(0);
    scrollView.current?.scrollToEnd();
    const ids = await uploadPictures();
    if (!ids) return;

    const body = documentsBody(documents.values, ids, profile, await getPrecisePosition());
    analyticsTrack('SELECT_DOCUMENTS_PHOTOS', { source: 'DOCUMENTS_SCREEN', ...worker });
    if (!(await postUserInfoData(body))) return;
    setStage('completed');
    if (stage === 'documents') void updateStageInERP(STAGES_ERP.BASIC_INFO);
  }

  async function goToStoreChoice() {
    const { error } = await saveSettings({ storeId: 0, brandId: 0 });
    if (!error) return navigation.navigate('StoreSelectionScreen');
    errorTrack(new Error('update-storeId-initial-value'), { error });
    showAlert(strings.networkError);
  }

  async function activate() {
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
    return hasStoreChoice ? goToStoreChoice() : activate();
  }

  return {
    stage,
    isBusy,
    hasStoreChoice,
    validations,
    information,
    documents,
    imageProgress,
    onNextButtonPress: () =>
      void runExclusive(stage === 'information' ? updateUserInformation : uploadDocuments),
    finishOnboardingPress: () => void runExclusive(finishOnboarding),
  };
}
