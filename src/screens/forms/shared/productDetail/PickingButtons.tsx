/*
 * Draws the one or two buttons under a product's questions. `getBar` decides from the tab, the
 * product and the quantity which buttons appear and whether the primary one is disabled.
 * `getButtons` turns the chosen names into style, label and handler, and `getTourStep` adds an
 * explanation to two of them. While the product is being saved, both buttons are disabled and a
 * spinner lies over the primary one.
 */
import { StyleSheet, View } from 'react-native';
import { QoButton, type QoButtonType } from '@/app-components/QoButton';
import { Spinner } from '@/app-components/Spinner';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { TourStep } from '@/app-components/tour/TourStep';
import { strings } from '@/locales';
import { color, shade } from '@/theme/color';
import { tokens } from '@/theme/tokens';
import { type BarButton, type ButtonContext, getBar } from './buttonRules';

const { space } = tokens.qo;

type Props = ButtonContext & {
  /** The product is being saved. */
  isBusy: boolean;
  onAddProductToCart: () => void;
  onAddReplacementToCart: () => void;
  onReplaceProduct: () => void;
  onUpdateProduct: () => void;
  onSavedForLate: () => void;
  onActionToggle: () => void;
  onCancelReplacement: () => void;
  onDeleteReplacement: () => void;
};

type ButtonSpec = [type: QoButtonType, label: string, onPress: () => void];

/**
 * Also used by the sheet with further options, so that the same action carries the same label in
 * both places.
 */
export const getReplaceLabel = (isSuggestion: boolean) =>
  isSuggestion ? strings.suggestReplacement : strings.replacement;

/**
 * Several names may share a handler: `addReplacementToCart`, `addReplacement` and
 * `addWithoutValidating` all call `onAddReplacementToCart` and differ only in label or style. The
 * `Record` type requires an entry for each name that `getBar` can return.
 */
const getButtons = (props: Props): Record<BarButton, ButtonSpec> => ({
  addToCart: ['primary', strings.add_to_cart, props.onAddProductToCart],
  addReplacementToCart: ['primary', strings.add_to_cart, props.onAddReplacementToCart],
  update: ['primary', strings.upgrade, props.onUpdateProduct],
  replace: ['primary', getReplaceLabel(props.isActiveStockoutReplacement), props.onReplaceProduct],
  addReplacement: ['primary', strings.add_replacement, props.onAddReplacementToCart],
  saveToValidate: ['primary', strings.savedForLate, props.onSavedForLate],
  moreOptions: ['text', strings.showMoreOptions, props.onActionToggle],
  addWithoutValidating: ['text', strings.add_to_cart, props.onAddReplacementToCart],
  cancelReplacement: ['text-negative', strings.cancelReplacement, props.onCancelReplacement],
  removeReplacement: ['text-negative', strings.deleteReplacement, props.onDeleteReplacement],
});

/**
 * Only `saveToValidate` and `moreOptions` have a step in the tour; for other buttons the result is
 * undefined. The text for `moreOptions` depends on whether a replacement is being suggested.
 */
function getTourStep(button: BarButton, isSuggestion: boolean) {
  if (button === 'saveToValidate') {
    return {
      name: 'save_replacement_instructions',
      title: strings.saveReplacementTitle,
      text: strings.saveReplacementInstructions,
    };
  }
  if (button !== 'moreOptions') return undefined;
  return {
    name: 'show_more_options_instructions',
    title: strings.showMoreOptions,
    text: isSuggestion
      ? strings.showMoreOptionsInstructions2
      : strings.showMoreOptionsInstructions1,
  };
}

/** The button bar at the bottom of the product detail. */
export function PickingButtons(props: Props) {
  // `primary` may be absent, and then the secondary button stands alone and no spinner is shown.
  // `isDisabled` concerns the primary button only.
  const { primary, secondary, isDisabled } = getBar(props);
  const buttons = getButtons(props);

  // `disabled` carries the rule from `getBar`, while `isBusy` applies to whichever button is
  // drawn. This blocks a second press while the first is still being saved.
  const renderButton = (name: BarButton, disabled = false) => {
    const [type, label, onPress] = buttons[name];
    const step = getTourStep(name, props.isActiveStockoutReplacement);
    const button = (
      <QoButton
        type={type}
        label={label}
        onPress={onPress}
        disabled={disabled || props.isBusy}
        containerStyle={styles.button}
      />
    );
    // A button without a step is returned bare, so it takes no part in the tour.
    return step ? (
      <TourStep {...step} order={1}>
        {button}
      </TourStep>
    ) : (
      button
    );
  };

  return (
    <ActionBar style={styles.bar}>
      {primary ? (
        <View>
          {renderButton(primary, isDisabled)}
          {props.isBusy ? <Spinner style={styles.spinner} /> : null}
        </View>
      ) : null}
      {renderButton(secondary)}
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: space.x2,
    paddingVertical: space.x3,
    paddingHorizontal: space.x4,
    backgroundColor: color.neutral.x100,
    boxShadow: `0 -2px 8px ${shade('1F')}`,
  },
  button: { width: '100%' },
  spinner: { position: 'absolute', top: 0, bottom: 0, right: space.x4 },
});
