/*
 * Lets the worker choose a kind of work and saves it to the profile. The choice lives in the
 * screen until the button is pressed, then useSaveUserType sends it and picks the next step: the
 * vehicle form, or the welcome screen when the type is final. runExclusive keeps a second press
 * from starting another save meanwhile.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { UserTypeButton } from '@/app-components/list/UserTypeButton';
import { appFonts } from '@/app-components/tasks/fonts';
import { Text } from '@/components/Text';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { postDataInvoicingUser } from '@/screens/onboarding/shared/registrationApi';
import { useProfileWrites } from '@/screens/onboarding/shared/useProfileWrites';
import { type UserType } from '@/services/account/userTypes';
import { analyticsTrack } from '@/services/analytics';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { useGoToStep } from '../useGoToStep';
import { reportFailedUpdate } from '../useSignupWrites';
import { countsAsInvoicingUser, isFinalType, userTypeBody, userTypesOf } from './firstFlowRules';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';

/**
 * Lower-cases the type and appends a fixed ending, so a type `ABC` would look up
 * `abcUserTypeButton`. The cast is needed because toLowerCase returns a plain string, which could
 * not index the test ids.
 */
const testIdOf = (type: UserType) =>
  testids.registerScreen[`${type.toLowerCase() as Lowercase<UserType>}UserTypeButton`];

/**
 * Returns the function that saves; the hooks it depends on must run during render, so they cannot
 * move inside it.
 */
function useSaveUserType(navigation: ScreenNavigation<'SignupStep3Screen'>) {
  const session = useSession();
  const { saveProfile } = useProfileWrites();
  const goToStep = useGoToStep(navigation);

  return async (type: UserType) => {
    const request = userTypeBody(session, type);
    const { error, traceId } = await saveProfile(request);
    const isRegistered = await postDataInvoicingUser(session.phone);
    // A failed save ends here, after being reported: nothing is tracked and the user stays on this
    // step with the choice intact.
    if (error) return reportFailedUpdate(error, request, traceId);

    analyticsTrack('sign_up_user_type', request);
    const params = {
      isInvoicingUserRegistered: countsAsInvoicingUser(isRegistered, session.country),
    };
    // The session is not refreshed on this path, because the vehicle step does so after its own
    // save.
    if (!isFinalType(type)) return goToStep('SignupStep4Screen', params);
    // Not awaited, so the welcome screen opens without waiting for the refresh.
    void session.updateUserData();
    goToStep('WelcomeScreen', params);
  };
}

/** The kind of work. */
export function SignupStep3Screen({ navigation, route }: ScreenProps<'SignupStep3Screen'>) {
  const { country } = useSession();
  // Undefined until a button is pressed, so no type is preselected.
  const [chosen, setChosen] = useState<UserType>();
  const saveUserType = useSaveUserType(navigation);
  const { isBusy, runExclusive } = useExclusive();

  // The check on `chosen` is what stops an early press, since the footer's isDisabled greys the
  // button without blocking it.
  const onPressNext = () => {
    if (chosen) void runExclusive(() => saveUserType(chosen));
  };

  // The footer follows the choice: it reads as "next" until a final type is picked, and then turns
  // into the finishing button.
  return (
    <StepFrame navigation={navigation} isEntry={route.params?.resetNav} isLoading={isBusy}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text fontSize={15} fontFamily="bold">
          {strings.kindOfTasksToDo}
        </Text>
        <View role="radiogroup" aria-label={strings.kindOfTasksToDo}>
          {userTypesOf(country).map(({ userType, userTypeLabel, userDescription }) => (
            <UserTypeButton
              key={userType}
              {...appFonts}
              userType={userTypeLabel}
              userDescription={userDescription}
              selected={userType === chosen}
              onPressHandler={() => setChosen(userType)}
              testID={testIdOf(userType)}
            />
          ))}
        </View>
      </ScrollView>
      <FooterView
        buttonPressHandler={onPressNext}
        isLoading={isBusy}
        isDisabled={!chosen}
        isFinalStep={chosen && isFinalType(chosen)}
        testID={testids.registerScreen.finishSignupButton}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  content: { gap: rem(16), paddingVertical: rem(24), paddingHorizontal: 24 },
});
