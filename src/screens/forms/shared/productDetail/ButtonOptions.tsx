/*
 * Builds the list of buttons that a product's sheet offers. `getSheetOptions` picks the names and
 * their order from the tab and the quantity, `getOptions` supplies the text, colour and handler
 * for each name, and the component joins the two. It closes nothing itself, so the handlers in the
 * props must deal with the sheet.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type ButtonContext, getSheetOptions, type SheetOption } from './buttonRules';
import { getReplaceLabel } from './PickingButtons';

const { space } = tokens.qo;

type Props = Omit<ButtonContext, 'product'> & {
  onSuggestReplaceProduct: () => void;
  onReplaceProduct: () => void;
  onMoveProduct: () => void;
  onDeleteProduct: () => void;
  onCallCustomer: () => void;
};

/**
 * An option without `onPress` is shown as a disabled button.
 */
type Option = { text: string; tint: string; isFilled?: boolean; onPress?: () => void };

/**
 * The `Record` type demands an entry for each `SheetOption`, so a new option name fails to compile
 * until it is described here. During a stockout suggestion the `replace` entry changes both its
 * label and its handler, and the two must stay in step.
 */
function getOptions(props: Props): Record<SheetOption, Option> {
  const isSuggestion = props.isActiveStockoutReplacement;
  const filled = { tint: color.neutral.x100, isFilled: true };
  return {
    replace: {
      ...filled,
      text: getReplaceLabel(isSuggestion),
      onPress: isSuggestion ? props.onSuggestReplaceProduct : props.onReplaceProduct,
    },
    move: { text: strings.moveToPending, tint: color.brand.primary, onPress: props.onMoveProduct },
    moveDisabled: { text: strings.moveToPending, tint: color.neutral.x400 },
    delete: { text: strings.delete, tint: color.negative.x700, onPress: props.onDeleteProduct },
    call: { ...filled, text: strings.voiceCallClient, onPress: props.onCallCustomer },
  };
}

export function ButtonOptions(props: Props) {
  const options = getOptions(props);
  // The option's name serves as the React key, so `getSheetOptions` must not return a name twice.
  // A divider follows each option except `delete`.
  return getSheetOptions(props.tabFrom, props.quantity).map((name) => {
    const { text, tint, isFilled, onPress } = options[name];
    return (
      <Fragment key={name}>
        <Button
          text={text}
          onPress={onPress}
          disabled={!onPress}
          containerStyle={[styles.button, isFilled && styles.filled]}
          textStyle={[styles.label, { color: tint }]}
        />
        {name === 'delete' ? null : <View style={styles.divider} />}
      </Fragment>
    );
  });
}

const styles = StyleSheet.create({
  button: { height: 48, marginVertical: space.x2, marginHorizontal: space.x4 },
  filled: { borderRadius: space.x1, backgroundColor: color.brand.primary },
  label: typeface(font.button),
  divider: { height: 2, backgroundColor: color.neutral.x200 },
});
