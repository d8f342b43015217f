/*
 * Lays out the form for the worker's personal data. The values, errors, permissions and saving
 * come from useProfileUpdate, so this component keeps no state of its own. Each field reads its
 * value and error by name and reports edits through change, and small builder functions give the
 * text fields their shared props. The save button stands outside the scrolling area and stays
 * visible.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Input } from '@/app-components/form/Input';
import { Button } from '@/components/Button';
import { Container } from '@/components/container/Container';
import { Datepicker } from '@/components/date/Datepicker';
import { RadioList } from '@/components/inputs/RadioList';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { CONTENT_SPACING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { type NameField, type ProfileValues } from './updateRules';
import { useProfileUpdate } from './useProfileUpdate';

/**
 * Birthday and gender have controls of their own; excluding them stops the compiler from accepting
 * them in the text field builders.
 */
type TextField = Exclude<keyof ProfileValues, 'birthday' | 'gender'>;

export function UpdateProfileScreen(props: ScreenProps<'UpdateProfileScreen'>) {
  // The scrollView ref is created in the hook and attached here, which gives the hook access to
  // the mounted scroll view.
  const { values, errors, change, scrollView, ...form } = useProfileUpdate(props);

  // Returns props to spread into an Input. Whatever is written after the spread wins, which is how
  // the curp field removes the maxLength of 1000 and gets its own capitalization.
  const textField = (field: TextField, question: string) => ({
    question,
    value: values[field],
    error: errors[field],
    onChangeText: (text: string) => change(field, text),
    maxLength: 1000,
    isDark: true,
    questionWeight: styles.label,
    mainContainerStyle: styles.field,
  });
  // Accepts only the name fields, because onLeaveName runs when one of them loses focus. The text
  // is not trimmed here: trimming at each key press would remove the space after 'Ana' before
  // 'María' could be typed.
  const nameField = (field: NameField, question: string) => ({
    ...textField(field, question),
    autoCapitalize: 'words' as const,
    onBlur: () => form.onLeaveName(field),
  });
  const trimmedField = (field: TextField, question: string) => ({
    ...textField(field, question),
    onChangeText: (text: string) => change(field, text.trim()),
  });

  // The rfc field is mounted only when isMexico is set, whereas curp is always shown and may
  // merely be locked. Handled taps persist, so a choice can be pressed while the keyboard is open.
  // During a save, isSaving drives both the button's loading state and the Loading element.
  return (
    <Container navigation={props.navigation} style={styles.screen}>
      <ScrollView
        ref={scrollView}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.fields}
      >
        <Input {...nameField('name', strings.names)} />
        <Input {...nameField('firstSurname', strings.surname)} />
        <Input {...nameField('secondSurname', strings.motherMaidenName)} />
        <RadioList
          isDark
          direction="row"
          title={strings.enterGender}
          titleStyle={[face(font.body1), styles.label]}
          items={[
            { caption: strings.male, value: 'MALE' },
            { caption: strings.female, value: 'FEMALE' },
          ]}
          selectedItem={values.gender}
          getChoice={(gender) => change('gender', gender)}
          error={errors.gender}
          containerStyle={styles.field}
          testID={testids.common.profileGender}
        />
        <Datepicker
          isDark
          title={strings.birthday}
          titleFontFamily="bold"
          date={values.birthday}
          getDate={(date) => change('birthday', date)}
          error={errors.birthday}
          containerStyle={styles.field}
          testID={testids.common.profileBirthday}
        />
        <Input {...trimmedField('email', strings.email)} keyboardType="email-address" />
        <Input
          {...trimmedField('curp', strings.curp)}
          autoCapitalize="characters"
          maxLength={undefined}
          editable={form.canEditCurp}
        />
        {form.isMexico ? (
          <Input
            {...trimmedField('rfc', strings.signupRFCNumber)}
            autoCapitalize="characters"
            editable={form.canEditRfc}
          />
        ) : null}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          text={strings.updateData}
          backgroundColor={color.brand.primary}
          fontColor={color.neutral.x100}
          isLoading={form.isSaving}
          onPress={form.onPressSave}
          testID={testids.common.profileSaveButton}
        />
      </View>
      {form.isSaving ? <Loading /> : null}
    </Container>
  );
}

/**
 * The field style clears the horizontal spacing of the shared inputs, because the container fields
 * already sets the side padding; with both, the inputs would be indented twice.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: color.neutral.x200 },
  fields: { paddingHorizontal: rem(16), paddingVertical: rem(8) },
  field: { marginHorizontal: 0, paddingHorizontal: 0, paddingVertical: 8 },
  label: { fontWeight: font.weight.bold },
  footer: {
    paddingHorizontal: rem(16),
    paddingTop: rem(8),
    paddingBottom: CONTENT_SPACING,
  },
});
