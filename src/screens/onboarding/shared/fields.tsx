/*
 * Supplies the sign-up forms' text input, dropdown and scrolling container. Both fields sit in an
 * `ErrorAnchor`, which adds its view to the set that `FormArea` provides through context while the
 * field has an error. When `errorReports` changes, `FormArea` measures the views in that set and
 * scrolls to the topmost. Fields outside a `FormArea` still show their errors, but nothing scrolls
 * to them.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Dropdown } from '@/app-components/form/Dropdown';
import { Input, type InputProps } from '@/app-components/form/Input';
import { type PickerOption } from '@/app-components/form/picker/options';
import { QoButton } from '@/app-components/QoButton';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { font } from '@/theme/font';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { ErrorAnchor, InvalidFieldsContext, middleOfFirst } from './errorAnchors';

type InputComponentProps = Pick<
  InputProps,
  'keyboardType' | 'autoCapitalize' | 'maxLength' | 'placeholder' | 'onBlur'
> & {
  title: string;
  value: string;
  error?: string;
  onChangeText: (text: string) => void;
  /** Drops the blanks that keyboards and copied texts add at the end. */
  isTrimmed?: boolean;
  testId?: string;
};

/**
 * The keyboard defaults stand before the spread `input`, so a caller's own values win. With
 * `isTrimmed`, each change is trimmed at both ends before it reaches the caller: "ana " arrives as
 * "ana".
 */
export function InputComponent({
  title,
  onChangeText,
  isTrimmed,
  testId,
  ...input
}: InputComponentProps) {
  return (
    <ErrorAnchor error={input.error}>
      <Input
        keyboardType="default"
        autoCapitalize="words"
        {...input}
        onChangeText={(text) => onChangeText(isTrimmed ? text.trim() : text)}
        isDark
        question={title}
        inputFont={font.family.primary.regular}
        questionFont={styles.title}
        questionWeight={styles.title}
        testID={testId}
      />
    </ErrorAnchor>
  );
}

type DropdownComponentProps = {
  question: string;
  options: readonly PickerOption[];
  /** The text of the selected option. */
  selectedValue: string;
  error?: string;
  onSelectHandler: (option: PickerOption) => void;
  /** Called instead of opening the list. */
  onOpen?: () => void;
  testId?: string;
};

/**
 * The error goes to two places: `ErrorAnchor` registers the field for scrolling, and `Dropdown`
 * receives it for display.
 */
export function DropdownComponent(props: DropdownComponentProps) {
  return (
    <View testID={props.testId}>
      <ErrorAnchor error={props.error}>
        <Dropdown
          isDark
          question={props.question}
          questionFont={styles.title}
          placeholder={strings.signupSelectPlaceholder}
          selectOptions={props.options}
          dropdownValue={props.selectedValue}
          error={props.error}
          togglePickerHandler={props.onOpen}
          onSelect={({ payload }) => props.onSelectHandler(payload)}
        />
      </ErrorAnchor>
    </View>
  );
}

type FormAreaProps = {
  ref?: Ref<ScrollView>;
  /** Each change scrolls to the first field with an error, which may be a screen away. */
  errorReports?: number;
  /** Set while the dropdowns' options are missing after a failed load. */
  onRetry?: () => void;
  children: ReactNode;
};

/**
 * The caller must raise `errorReports` in the same update as the errors, as `useFormFields` does.
 * React runs children's effects before their parent's, so the anchors have registered by the time
 * the effect here reads the set.
 */
export function FormArea({ ref, errorReports, onRetry, children }: FormAreaProps) {
  const scrollView = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const height = useRef(0);
  // Created once and then changed in place: registering a field causes no render, and the stable
  // identity keeps the anchors' effects from running again.
  const [invalidFields] = useState(() => new Set<View>());
  // The component needs the scroll view itself, so the caller's `ref` is filled from the inner one
  // instead of being attached directly.
  useImperativeHandle(ref, () => scrollView.current as ScrollView, []);

  useEffect(() => {
    // A count of 0 means that nothing has been reported yet. An empty set must stop here too,
    // since the minimum of no distances is Infinity.
    if (!errorReports || !content.current || invalidFields.size === 0) return;
    // Puts the field's middle at the middle of the visible area. With a height of 600, a middle at
    // 900 scrolls to 600, and one at 200 gives -100, which is raised to 0.
    void middleOfFirst(invalidFields, content.current).then((middle) =>
      scrollView.current?.scrollTo({ y: Math.max(middle - height.current / 2, 0) }),
    );
  }, [errorReports, invalidFields]);

  // The retry band is outside the scroll view, so it stays in sight while the form scrolls.
  return (
    <>
      {onRetry ? (
        <View role="alert" style={styles.failure}>
          <Text size="regular" color="red-error" textStyle={styles.failureText}>
            {strings.troublesToLoadPage}
          </Text>
          <QoButton
            size="small"
            label={strings.retry}
            onPress={onRetry}
            testID={testids.onboardingRevamp.retryButton}
          />
        </View>
      ) : null}
      <ScrollView
        ref={scrollView}
        tabIndex={0}
        persistentScrollbar
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => (height.current = nativeEvent.layout.height)}
        contentContainerStyle={styles.grows}
      >
        <View ref={content} collapsable={false} style={styles.content}>
          <InvalidFieldsContext value={invalidFields}>{children}</InvalidFieldsContext>
        </View>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  grows: { flexGrow: 1 },
  content: { flexGrow: 1, paddingTop: 24 },
  title: { fontFamily: font.family.primary.bold, fontWeight: font.weight.bold },
  failure: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: rem(24),
    paddingVertical: 8,
    backgroundColor: color.negative.x300,
  },
  failureText: { flexGrow: 1, flexBasis: 140 },
});
