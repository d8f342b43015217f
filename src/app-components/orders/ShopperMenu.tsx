/*
 * Lays out an order's details as a scrolling column of sections and turns presses into action
 * objects for the owner. It keeps no state: props decide which rows and buttons appear, and small
 * helpers inside the component build the headings, values and buttons in one style. Presses go out
 * through onPressHandler as a bare type without order data, so the owner must know which order is
 * open. The one exception is the carta porte link, which has a callback of its own.
 */
import { type ReactNode } from 'react';
import {
  type ImageSourcePropType,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  View,
  type ViewStyle,
  Image,
  Pressable,
} from 'react-native';
import { dims } from '@/theme/dims';
import { face, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';
import { VARIANTS } from '../actions';
import { type TagRecord } from '../tags/byPriority';
import { Tag } from '../tags/Tag';
import { Tags } from '../tags/Tags';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

/**
 * Sent as the type of the onPressHandler action. A new member needs a button below that sends it
 * and a case in the owner that handles it.
 */
export type ShopperMenuAction =
  | 'PRODUCT_ORDER_SUMMARY'
  | 'CANCEL'
  | 'REPORT_PROBLEM'
  | 'CALL_CLIENT'
  | 'REPORT_WRONG_ADDRESS'
  | 'NAVIGATION'
  | 'SCAN_PRODUCT'
  | 'ORDER_SUMMARY'
  | 'HELP_CENTER';

/**
 * Null and undefined are treated alike: a Text given either one renders empty.
 */
type Value = string | null;

export type ShopperMenuProps = CardFonts & {
  /**
   * Placed inside the scroll view, so it scrolls away with the sections instead of staying at the
   * top.
   */
  header?: ReactNode;
  /**
   * Null, undefined and an empty array all leave the tag row out.
   */
  tags?: readonly TagRecord[] | null;
  orderId?: Value;
  requestID?: Value;
  /** Shows the link to the order's product summary. */
  showOrderResume?: boolean;
  /**
   * Without a value only the heading is dropped; the value's Text is still rendered, empty, under
   * its test ID. The delivery window works the same way.
   */
  paymentMethod?: Value;
  deliveryWindow?: Value;
  showCartaPorteLabel?: boolean;
  cartaPorteLabel?: string;
  /**
   * Called by the carta porte link in place of onPressHandler. The link's visibility depends on
   * showCartaPorteLabel, not on this callback being set.
   */
  handleShowCartaPorte?: () => void;
  /**
   * Opt-out, unlike the other optional buttons: cancelling is offered unless this is true, while
   * reporting, navigation, scanning and the summary appear only when asked for.
   */
  hideCancel?: boolean;
  withReportProblem?: boolean;
  clientName?: Value;
  comments?: Value;
  /** One of `VARIANTS`: positive for a corrected address, any other for an incorrect one. */
  addressTag?: Value;
  clientAddress?: Value;
  addressComments?: Value;
  withWrongAddress?: boolean;
  withNavigation?: boolean;
  withScan?: boolean;
  withOrderSummary?: boolean;
  helCenterTitle?: string;
  helCenterCTA?: string;
  appVersion?: string;
  /**
   * Optional: without it the buttons are still drawn, and pressing them does nothing.
   */
  onPressHandler?: (action: { type: ShopperMenuAction }) => void;
  /**
   * Comes after the panel's own container style, so it can override the 90% height or the
   * background.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The order drawer's panel: the order's details and what the worker can do with it. */
export function ShopperMenu(props: ShopperMenuProps) {
  const { image, string, testids } = componentTheme;
  const { icon } = image;
  const ids = testids.drawer;
  const { regular, boldFamily, bold } = fontStyles(props);

  // This and the helpers below are called as plain functions, not used as JSX components. Being
  // created anew on every render, they would count as new component types if used as tags, and
  // React would remount their content each time.
  const heading = (text: string | undefined, weight = bold) => (
    <Text role="heading" style={[styles.heading, weight]}>
      {text}
    </Text>
  );
  // The extra props are spread after style, so a style among them replaces the default one instead
  // of adding to it. That is why the address notes and the version pass the regular font again
  // with their own style.
  const value = (text: Value | undefined, testID: string, textProps?: TextProps) => (
    <Text testID={testID} style={[styles.value, regular]} {...textProps}>
      {text}
    </Text>
  );
  // Ordinary action: uppercase label on the default brand tone, with an icon if a source is given.
  // The type is captured here, so the owner gets exactly the action named at the call.
  const button = (
    type: ShopperMenuAction,
    label: string | undefined,
    testID: string,
    source?: ImageSourcePropType,
  ) => (
    <MenuButton
      {...{ label, testID }}
      icon={source}
      labelStyle={[styles.caps, bold]}
      onPress={() => props.onPressHandler?.({ type })}
    />
  );
  // Used for cancelling and for reporting problems. It differs from button in its negative tone,
  // in keeping the label's case and in taking only the bold family.
  const redButton = (type: ShopperMenuAction, label: string, testID: string) => (
    <MenuButton
      {...{ label, testID }}
      tone="negative"
      labelStyle={boldFamily}
      onPress={() => props.onPressHandler?.({ type })}
    />
  );
  // Also false when there is no tag at all, which has no effect, since the Tag is rendered only
  // for a non-empty addressTag.
  const isAddressUpdated = props.addressTag === VARIANTS.POSITIVE;

  return (
    <View style={[styles.container, props.containerStyle]}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {props.header}
        <View style={styles.section}>
          {props.tags?.length ? <Tags tags={props.tags} /> : null}
          {heading(string.orderNumber)}
          {value(props.orderId, ids.orderId, { selectable: true })}
          {heading(string.requestID)}
          {value(props.requestID, ids.requestId, { selectable: true })}
          {props.showOrderResume ? (
            <MenuButton
              tone="link"
              label={string.seeSummary}
              icon={icon.Receipt}
              onPress={() => props.onPressHandler?.({ type: 'PRODUCT_ORDER_SUMMARY' })}
            />
          ) : null}
          {props.paymentMethod ? heading(string.paymentMethod) : null}
          {value(props.paymentMethod, ids.paymentMethod)}
          {props.deliveryWindow ? heading(string.deliveryWindow) : null}
          {value(props.deliveryWindow, ids.deliveryWindow)}
          {props.showCartaPorteLabel ? (
            <MenuButton
              tone="link"
              label={props.cartaPorteLabel}
              icon={icon.ChevronRight}
              testID={ids.cartaPorte}
              onPress={() => props.handleShowCartaPorte?.()}
            />
          ) : null}
          {props.hideCancel ? null : redButton('CANCEL', string.cancelTask, ids.buttonCancel)}
          {props.withReportProblem
            ? redButton('REPORT_PROBLEM', string.reportProblem, ids.buttonReport)
            : null}
        </View>

        <View style={styles.section}>
          {heading(string.clientName)}
          {value(props.clientName, ids.name)}
          {button('CALL_CLIENT', string.callClient, ids.call, icon.Phone)}
        </View>

        {props.comments ? (
          <View style={styles.section}>
            {heading(string.customerComments)}
            {value(props.comments, ids.comments)}
          </View>
        ) : null}

        <View style={styles.section}>
          {props.addressTag ? (
            <Tag
              variant={props.addressTag}
              title={isAddressUpdated ? string.updated : string.incorrect}
              icon={isAddressUpdated ? 'Confirm' : 'WarningRound'}
              containerStyle={styles.addressTag}
            />
          ) : null}
          {heading(string.deliveryAddress, boldFamily)}
          {value(props.clientAddress, ids.address, {
            selectable: true,
            selectionColor: color.informative.x500,
          })}
          {props.addressComments
            ? value(props.addressComments, ids.addressComments, {
                numberOfLines: 3,
                style: [styles.notes, regular],
              })
            : null}
          {props.withWrongAddress
            ? redButton('REPORT_WRONG_ADDRESS', string.wrongAddress, ids.buttonWrongAddress)
            : null}
          {props.withNavigation
            ? button('NAVIGATION', string.navigate, ids.buttonNavigate, icon.Navigate)
            : null}
        </View>

        {props.withScan ? (
          <View style={styles.section}>
            {button('SCAN_PRODUCT', string.scanProduct, ids.buttonScan, icon.Camera)}
          </View>
        ) : null}
        {props.withOrderSummary ? (
          <View style={styles.section}>
            {button('ORDER_SUMMARY', string.orderSummary, ids.buttonSummary)}
          </View>
        ) : null}

        <View style={styles.section}>
          {heading(props.helCenterTitle)}
          {button('HELP_CENTER', props.helCenterCTA, ids.buttonHelp, icon.Phone)}
        </View>
        {value(props.appVersion, ids.version, { style: [styles.version, regular] })}
      </ScrollView>
    </View>
  );
}

type MenuButtonProps = {
  label: string | undefined;
  /**
   * Doubles as a key into styles, so a new tone needs a style entry of the same name.
   */
  tone?: 'brand' | 'negative' | 'link';
  icon?: ImageSourcePropType;
  labelStyle?: TextProps['style'];
  onPress: () => void;
  testID?: string;
};

/**
 * The pressable row behind the panel's actions and links. Style order matters: the tone follows
 * the base button style so that link can reset its margin, padding and centring, and the pressed
 * opacity comes last.
 */
function MenuButton({ label, tone = 'brand', icon, labelStyle, onPress, testID }: MenuButtonProps) {
  // Shared by label and icon so that they match; link and brand use the same colour. It is the
  // last entry in the label's style, so labelStyle cannot change it.
  const tint = tone === 'negative' ? color.negative.x700 : color.brand.primary;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [styles.button, styles[tone], pressed && styles.pressed]}
    >
      <Text
        numberOfLines={2}
        style={[styles.label, tone === 'link' && styles.underlined, labelStyle, { color: tint }]}
      >
        {label}
      </Text>
      {icon ? (
        <Image source={icon} resizeMode="contain" tintColor={tint} style={styles.icon} />
      ) : null}
    </Pressable>
  );
}

/**
 * Worked out once, when the module loads. A height of 720 counts as short and gives values a base
 * size of 14 and notes 11; 721 gives 16 and 12.
 */
const isShort = dims.screenHeight <= 720;

const styles = StyleSheet.create({
  container: { height: '90%', flexShrink: 1, backgroundColor: color.neutral.x100 },
  section: {
    paddingTop: rem(4),
    paddingBottom: rem(16),
    paddingHorizontal: rem(16),
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
  },
  heading: { ...typeface(font.subtitle1), marginTop: rem(12), color: color.neutral.x700 },
  value: {
    ...face(font.body1),
    fontSize: responsive(isShort ? 14 : 16),
    color: color.neutral.x600,
  },
  notes: {
    ...face(font.body3),
    fontSize: responsive(isShort ? 11 : 12),
    marginTop: rem(4),
    color: color.neutral.x500,
  },
  addressTag: { marginTop: rem(12) },
  version: {
    ...typeface(font.caption),
    padding: rem(16),
    textAlign: 'right',
    color: color.neutral.x500,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(8),
    minHeight: 44,
    marginTop: rem(12),
    paddingHorizontal: rem(12),
    borderRadius: rem(4),
  },
  brand: { backgroundColor: color.neutral.x300 },
  negative: { backgroundColor: color.negative.x300 },
  link: { justifyContent: 'flex-start', marginTop: 0, paddingHorizontal: 0 },
  pressed: { opacity: 0.5 },
  label: { ...typeface(font.subtitle1), flexShrink: 1, textAlign: 'center' },
  caps: { textTransform: 'uppercase' },
  underlined: { textDecorationLine: 'underline' },
  icon: { width: rem(16), height: rem(16) },
});
