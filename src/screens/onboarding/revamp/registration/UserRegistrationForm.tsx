import { StyleSheet, View } from 'react-native';
import { type PickerOption } from '@/app-components/form/picker/options';
import { Datepicker } from '@/components/date/Datepicker';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { ErrorAnchor } from '../../shared/errorAnchors';
import { DropdownComponent, InputComponent } from '../../shared/fields';
import { type useRegistration } from './useRegistration';

const ids = testids.onboardingRevamp.registerScreen;

type Props = Pick<
  ReturnType<typeof useRegistration>,
  'form' | 'onLeaveName' | 'onLeaveLastName'
> & { typesOfCar: readonly PickerOption[] };

export function UserRegistrationForm(props: Props) {
  const { form, onLeaveName, onLeaveLastName, typesOfCar } = props;
  const { values, errors, change } = form;
  return (
    <>
      <View style={styles.heading}>
        <Text size="heading" fontFamily="bold">
          {strings.signupWelcomeTitle(values.name)}
        </Text>
        <Text size="medium">{strings.signupWelcomeMessage}</Text>
      </View>
      <InputComponent
        title={strings.names}
        value={values.name}
        error={errors.name}
        onChangeText={(text) => change('name', text)}
        onBlur={onLeaveName}
        testId={ids.inputNames}
      />
      <InputComponent
        title={strings.lastname}
        value={values.lastName}
        error={errors.lastName}
        onChangeText={(text) => change('lastName', text)}
        onBlur={onLeaveLastName}
        testId={ids.inputSurname}
      />
      <InputComponent
        title={strings.email}
        value={values.email}
        error={errors.email}
        keyboardType="email-address"
        autoCapitalize="none"
        isTrimmed
        onChangeText={(text) => change('email', text)}
        testId={ids.inputEmail}
      />
      <ErrorAnchor error={errors.birthday}>
        <Datepicker
          isDark
          title={strings.birthday}
          titleFontFamily="bold"
          date={values.birthday}
          error={errors.birthday}
          getDate={(date) => change('birthday', date)}
          containerStyle={styles.date}
          testID={ids.inputBirthday}
        />
      </ErrorAnchor>
      <DropdownComponent
        question={strings.signupTypeOfCar}
        options={typesOfCar}
        selectedValue={typesOfCar.find(({ id }) => id === values.vehicleType.id)?.value ?? ''}
        error={errors.vehicleType}
        onSelectHandler={(option) => change('vehicleType', option)}
        testId={ids.pickTypeOfCar}
      />
      <InputComponent
        title={strings.signupFriendPhone}
        value={values.referralCode}
        error={errors.referralCode}
        autoCapitalize="characters"
        maxLength={8}
        onChangeText={(text) => change('referralCode', text)}
        testId={ids.inputReferralCode}
      />
      <Text color="dark-gray" textStyle={styles.signupFriendCodeCaption}>
        {strings.signupFriendPhoneCaption}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 8, marginHorizontal: rem(24), marginBottom: rem(24) },
  date: { marginBottom: rem(24) },
  signupFriendCodeCaption: { marginHorizontal: rem(24), marginTop: -rem(16), marginBottom: 32 },
});
