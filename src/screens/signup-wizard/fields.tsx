/*
 * Gives the signup forms one common shape of field: a value, an optional error and an onChange.
 * `bind` takes these three from a form, and the components translate them for the text input, the
 * date picker and the dropdown. The components keep no value of their own, so the form remains the
 * one source of what is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Datepicker } from '@/components/date/Datepicker';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { ErrorAnchor } from '@/screens/onboarding/shared/errorAnchors';
import { DropdownComponent, InputComponent } from '@/screens/onboarding/shared/fields';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';

/**
 * A value may start as null, but onChange cannot report null back.
 */
type FieldProps<Value> = {
  value: Value;
  error?: string;
  onChange: (value: NonNullable<Value>) => void;
};

/** Connects a field of `useFormFields` to one of the components below. */
export const bind = <Values, Field extends keyof Values>(
  form: {
    values: Values;
    errors: Partial<Record<keyof Values, string>>;
    change: <Name extends keyof Values>(field: Name, value: Values[Name]) => void;
  },
  field: Field,
) => ({
  value: form.values[field],
  error: form.errors[field],
  // Calls `change` on the form object passed in, so `bind` has to be called anew on each render,
  // as the value and error are also read at that moment.
  onChange: (value: Values[Field]) => form.change(field, value),
});

/**
 * Leaves out the two props that TextField sets itself, so a caller cannot pass them past `value`
 * and `onChange`.
 */
type TextFieldProps = FieldProps<string | null> &
  Omit<Parameters<typeof InputComponent>[0], 'value' | 'onChangeText'>;

/**
 * A null value is shown as an empty string, which keeps the input controlled from the first
 * render.
 */
export const TextField = ({ value, onChange, ...props }: TextFieldProps) => (
  <InputComponent {...props} value={value ?? ''} onChangeText={onChange} />
);

export const EmailField = (props: FieldProps<string | null>) => (
  <TextField
    {...props}
    title={strings.email}
    isTrimmed
    keyboardType="email-address"
    autoCapitalize="none"
    testId={testids.registerScreen.inputEmail}
  />
);

export const RfcField = (props: FieldProps<string | null>) => (
  <TextField
    {...props}
    title={strings.signupRFCNumber}
    placeholder={strings.signupRFCNumberPlaceholder}
    autoCapitalize="characters"
    isTrimmed
  />
);

/**
 * The error goes to the anchor as well as to the picker, which shows it beside the date.
 */
export const BirthdayField = ({ value, error, onChange }: FieldProps<Date | null>) => (
  <ErrorAnchor error={error}>
    <Datepicker
      isDark
      title={strings.birthday}
      titleFontFamily="bold"
      date={value}
      error={error}
      getDate={onChange}
      containerStyle={styles.block}
      testID={testids.registerScreen.inputBirthday}
    />
  </ErrorAnchor>
);

type ListFieldProps = FieldProps<string> & {
  title: string;
  options: readonly string[];
  onOpen?: () => void;
  testId?: string;
};

/**
 * Ids are positions in the list and stay inside the dropdown: with options ['A', 'B'] the ids are
 * '0' and '1', and picking the second calls onChange('B'). Reordering the options therefore does
 * not affect a stored value.
 */
export const ListField = ({ title, options, value, onChange, ...props }: ListFieldProps) => (
  <DropdownComponent
    {...props}
    question={title}
    options={options.map((option, index) => ({ id: String(index), value: option }))}
    selectedValue={value}
    onSelectHandler={(option) => onChange(option.value)}
  />
);

/**
 * Takes no onChange or error, so a value shown this way cannot be edited or marked as wrong.
 */
export const ReadOnlyField = ({ title, value }: { title: string; value: string }) => (
  <View style={[styles.block, styles.readOnly]}>
    <Text size="regular" fontFamily="bold">
      {title}
    </Text>
    <Text size="regular" fontFamily="bold" color="gray-3">
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { marginHorizontal: rem(24), marginBottom: rem(24) },
  readOnly: { gap: 4 },
});
