/*
 * Collects the identity photos, uploads them and stores their ids in the worker's profile before
 * the training step opens. The photo hook owns the images, their checks and the upload progress,
 * while this screen decides the order: check, track, upload, save, navigate. While the submit
 * runs, a progress bar and a translucent loading layer appear over the form.
 */
import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/app-components/products/ProgressBar';
import { Loading } from '@/components/Loading';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color, translucent } from '@/theme/color';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { IdentityPhotoFields } from '../IdentityPhotoFields';
import { personalDataOf } from '../profileFields';
import { useGoToStep } from '../useGoToStep';
import { photoSlots, useIdentityPhotos } from '../useIdentityPhotos';
import { useSignupWrites } from '../useSignupWrites';
import { FooterView } from './FooterView';
import { headerStates, HeaderView } from './HeaderView';
import { picturesBody } from './secondFlowRules';
import { StepFrame } from './StepFrame';

/** Lets the progress bar show through. */
const overlayColor = translucent(color.neutral.x100, 'CC');

export function SignupPicturesStepScreen({ navigation }: ScreenProps<'SignupPicturesStepScreen'>) {
  const profile = useSession();
  const { postUserData } = useSignupWrites();
  const goToStep = useGoToStep(navigation);
  const { isBusy, runExclusive } = useExclusive();
  const photos = useIdentityPhotos();

  async function submit() {
    // Stops before the event, so only attempts with valid photos are tracked.
    if (!photos.validate()) return;
    // The event carries the names, email and birthday from the session, and nothing about the
    // photos.
    analyticsTrack('sign_up_done', personalDataOf(profile));
    const photoIds = await photos.upload();
    // The || keeps the order: without ids from the upload no body is built and no save is sent. If
    // the save fails, the worker stays here, and the next press uploads the photos again.
    if (!photoIds || !(await postUserData(picturesBody(photoIds, profile)))) return;
    goToStep('SignupTrainingInfoStepScreen');
  }

  // The frame gets no isLoading, because the screen draws its own loading layer below, with a
  // colour that leaves the progress bar visible. The busy state outlasts the upload, since it also
  // spans the save that follows.
  return (
    <StepFrame navigation={navigation} title={strings.signupPicturesHeaderTitle}>
      <FormArea errorReports={photos.errorReports}>
        <HeaderView step={headerStates.PICTURES} />
        <IdentityPhotoFields photos={photos} />
      </FormArea>
      {isBusy ? (
        <>
          <View style={styles.progress}>
            <ProgressBar progress={photos.progress} total={photoSlots.length} />
          </View>
          <Loading backgroundColor={overlayColor} />
        </>
      ) : null}
      <FooterView
        showHelp
        buttonPressHandler={() => void runExclusive(submit)}
        isLoading={isBusy}
        testID={testids.registerScreen.next2Button}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  progress: { paddingHorizontal: rem(24), paddingVertical: 12 },
});
