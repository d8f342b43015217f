import { useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { RadioList } from '@/components/inputs/RadioList';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { FormArea } from '@/screens/onboarding/shared/fields';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { bind, BirthdayField, EmailField, NameField, TextField } from '../fields';
import { FooterView } from './FooterView';
import { StepFrame } from './StepFrame';
import { useWelcomeStep } from './useWelcomeStep';

const vehicleTypes = () => [
  { value: 'car', caption: strings.typeOfVehicleCar },
  { value: 'moto', caption: strings.typeOfVehicleMoto },
  { value: 'van', caption: strings.typeOfVehicleVan },
  { value: 'none', caption: strings.typeOfVehicleNone },
];

export function SignupWelcomeStepScreen({ navigation }: ScreenProps<'SignupWelcomeStepScreen'>) {
  const scrollView = useRef<ScrollView>(null);
  const { form, values, asked, isBusy, onNextButtonPress } = useWelcomeStep(navigation, scrollView);
  const ids = testids.registerScreen;

  return (
    <StepFrame navigation={navigation} title={strings.signupHeaderTitle}>
      <FormArea ref={scrollView}>
        <View style={styles.block}>
          <Text size="heading" fontFamily="bold">
            {strings.signupWelcomeTitle(values.name)}
          </Text>
          <Text size="medium">{strings.signupWelcomeMessage}</Text>
        </View>
        {asked.name ? (
          <NameField {...bind(form, 'name')} title={strings.names} testId={ids.inputNames} />
        ) : null}
        {asked.lastName ? (
          <NameField
            {...bind(form, 'lastName')}
            value={values.lastName}
            title={strings.lastname}
            testId={ids.inputSurname}
          />
        ) : null}
        {asked.email ? <EmailField {...bind(form, 'email')} value={values.email} /> : null}
        <BirthdayField {...bind(form, 'birthday')} />
        <RadioList
          isDark
          title={strings.signupTypeOfCar}
          items={vehicleTypes()}
          selectedItem={values.vehicleType}
          error={form.errors.vehicleType}
          getChoice={(type) => form.change('vehicleType', type)}
          containerStyle={styles.block}
        />
        <TextField
          {...bind(form, 'referralCode')}
          title={strings.signupFriendPhone}
          autoCapitalize="none"
          maxLength={8}
        />
        <Text color="gray-3" textStyle={[styles.block, styles.caption]}>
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

const styles = StyleSheet.create({
  block: { gap: 8, marginHorizontal: rem(24), marginBottom: rem(24) },
  caption: { marginTop: -rem(16) },
});
