/*
 * Asks a worker for personal data, a vehicle type and a referral code. The hook useWelcomeStep
 * owns the form, the checks and the request, and this screen binds its fields to them. Edits live
 * in form, whereas values also holds what the CRM imported, and asked tells which of name,
 * surnames and e-mail need to be shown at all.
 */
import { StyleSheet, View } from 'react-native';
import { RadioList } from '@/components/inputs/RadioList';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { ErrorAnchor } from '@/screens/onboarding/shared/errorAnchors';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { bind, BirthdayField, EmailField, TextField } from '../fields';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';
import { useWelcomeStep } from './useWelcomeStep';

/**
 * A function, so that the captions are read at each render and not once at import. The value 'car'
 * is compared in routeAfterWelcome, so changing it here alone would alter the next screen.
 */
const vehicleTypes = () => [
  { value: 'car', caption: strings.typeOfVehicleCar },
  { value: 'moto', caption: strings.typeOfVehicleMoto },
  { value: 'van', caption: strings.typeOfVehicleVan },
  { value: 'none', caption: strings.typeOfVehicleNone },
];

export function SignupWelcomeStepScreen({ navigation }: ScreenProps<'SignupWelcomeStepScreen'>) {
  // The one isBusy goes to both the frame and the footer button, so both show the same run of the
  // submission.
  const { form, values, asked, isBusy, onLeaveName, onNextButtonPress } =
    useWelcomeStep(navigation);
  const ids = testids.registerScreen;

  // A value given after a bind spread takes precedence over it. The form's own e-mail is null
  // until edited, so values.email is what puts a bad imported address into the field for
  // correction.
  return (
    <StepFrame navigation={navigation} title={strings.signupHeaderTitle} isLoading={isBusy}>
      <FormArea errorReports={form.errorReports}>
        <View style={styles.block}>
          <Text size="heading" fontFamily="bold">
            {strings.signupWelcomeTitle(values.name)}
          </Text>
          <Text size="medium">{strings.signupWelcomeMessage}</Text>
        </View>
        {asked.name ? (
          <TextField
            {...bind(form, 'name')}
            onBlur={() => onLeaveName('name')}
            title={strings.names}
            testId={ids.inputNames}
          />
        ) : null}
        {asked.lastName ? (
          <TextField
            {...bind(form, 'lastName')}
            onBlur={() => onLeaveName('lastName')}
            value={values.lastName}
            title={strings.lastname}
            testId={ids.inputSurname}
          />
        ) : null}
        {asked.email ? <EmailField {...bind(form, 'email')} value={values.email} /> : null}
        <BirthdayField {...bind(form, 'birthday')} />
        <ErrorAnchor error={form.errors.vehicleType}>
          <RadioList
            isDark
            title={strings.signupTypeOfCar}
            titleStyle={styles.label}
            items={vehicleTypes()}
            selectedItem={values.vehicleType}
            error={form.errors.vehicleType}
            getChoice={(type) => form.change('vehicleType', type)}
            containerStyle={styles.block}
          />
        </ErrorAnchor>
        <TextField
          {...bind(form, 'referralCode')}
          title={strings.signupFriendPhone}
          autoCapitalize="characters"
          maxLength={8}
        />
        <Text color="dark-gray" textStyle={[styles.block, styles.caption]}>
          {strings.signupFriendPhoneCaption}
        </Text>
      </FormArea>
      <FooterView
        buttonPressHandler={onNextButtonPress}
        isLoading={isBusy}
        testID={ids.nextButton}
      />
    </StepFrame>
  );
}

/**
 * In the style array caption follows block, so it adds its negative top margin and keeps the
 * block's other spacing. This draws the caption up towards the referral field it belongs to.
 */
const styles = StyleSheet.create({
  block: { gap: 8, marginHorizontal: rem(24), marginBottom: rem(24) },
  label: { ...face(font.body1), fontWeight: font.weight.bold },
  caption: { marginTop: -rem(16) },
});
