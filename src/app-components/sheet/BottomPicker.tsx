import { memo, useState } from 'react';
import {
  Image,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { componentTheme } from '../theme';
import { BottomSheet } from './BottomSheet';
import { PickerList, type PickerListProps } from './PickerList';
import { shownLabel } from './pickerRules';

const { color, font, space } = tokens.qo;

type Props = Omit<PickerListProps, 'onPick'> & {
  question?: string;
  value?: unknown;
  currencySymbol?: string;
  placeholder?: string;
  onChange(value: unknown, value2?: unknown): void;
  onModalOpen: () => void;
  onModalClose?: () => void;
  error?: string | false;
  disabled?: boolean;
  /** Renders a spacer of the same height, so that the form below does not shift. */
  hide?: boolean;
  boxStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A select box whose options open in a bottom sheet. */
export const BottomPicker = memo(function BottomPicker(props: Props) {
  const { placeholder = 'Select', error = false, disabled = false, onChange } = props;
  const [open, setOpen] = useState(false);
  const label = shownLabel(props.data, props.value, props);
  const close = () => {
    setOpen(false);
    props.onModalClose?.();
  };

  if (props.hide) return <View style={styles.block} />;
  return (
    <View style={styles.block}>
      <Text numberOfLines={1} style={styles.question}>
        {props.question}
      </Text>
      <Pressable
        role="button"
        disabled={disabled}
        hitSlop={hitSlopFor(BOX_HEIGHT)}
        onPress={() => {
          setOpen(true);
          props.onModalOpen();
        }}
        style={[styles.box, props.boxStyle, disabled && styles.disabled]}
        testID={props.testID}
      >
        <Text numberOfLines={1} style={[styles.value, !label && styles.placeholder]}>
          {label || placeholder}
        </Text>
        <Image
          source={componentTheme.image.icon.Down}
          resizeMode="contain"
          tintColor={color.neutral.x600}
          style={styles.chevron}
        />
      </Pressable>
      <Text numberOfLines={1} style={styles.error}>
        {error || ''}
      </Text>
      <BottomSheet visible={open} closeSheet={close} size="auto" style={styles.sheet}>
        <PickerList
          {...props}
          onPick={(...values) => {
            onChange(...values);
            close();
          }}
        />
      </BottomSheet>
    </View>
  );
});

const BOX_HEIGHT = 40;

const styles = StyleSheet.create({
  block: { height: 96 },
  question: { ...typeface(font.subtitle2), marginBottom: space.x1, color: color.neutral.x700 },
  box: {
    height: BOX_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.x4,
    borderWidth: 1,
    borderColor: color.neutral.x400,
    borderRadius: 4,
    backgroundColor: color.neutral.x100,
  },
  disabled: { backgroundColor: color.neutral.x400 },
  value: { ...typeface(font.heading6), maxWidth: '85%', color: color.neutral.x700 },
  placeholder: { color: color.neutral.x500 },
  chevron: { width: 12, height: 12 },
  error: { ...typeface(font.body1), color: color.negative.x700 },
  sheet: { paddingHorizontal: 0 },
});
