/*
 * Draws the card at the top of the wallet screens: a title row with an optional button, a large
 * formatted amount and a subtitle. The amount is turned into text, formatted, then joined with the
 * currency symbol. Screens adjust the card through containerStyle, which is applied after the
 * card's own style and so overrides it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { formatAmount, priceWithCurrency } from '@/utils';

const { space, font } = tokens.qo;

type Props = {
  balance: number | string;
  currencySymbol: string;
  title?: string;
  subtitle: string;
  /** Shows the "Change" button. */
  onButtonPressed?: () => void;
  /**
   * TransactionsScreen uses this to remove the bottom border and rounded corners, so that its tab
   * bar joins the card.
   */
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

export function TransactionsHeader(props: Props) {
  // The balance may be a number or a string, so it is made a string before formatting. If the
  // formatter returns null or undefined, the card shows 0.00 in place of a blank.
  const amount = formatAmount(String(props.balance)) ?? '0.00';
  return (
    <View style={[headerStyles.card, props.containerStyle]} testID={props.testID}>
      <View style={headerStyles.titleRow}>
        <QoText type="subtitle2" isCentred={!props.onButtonPressed} style={headerStyles.title}>
          {props.title}
        </QoText>
        {props.onButtonPressed ? (
          <QoButton
            type="text"
            size="small"
            label={strings.change}
            labelStyle={headerStyles.change}
            onPress={props.onButtonPressed}
            testID={testids.balanceScreen.selectDateButton}
          />
        ) : null}
      </View>
      <QoText type="heading1" color={color.brand.primary} isCentred>
        {priceWithCurrency(amount, props.currencySymbol)}
      </QoText>
      <QoText type="body2" isCentred>
        {props.subtitle}
      </QoText>
    </View>
  );
}

const headerStyles = StyleSheet.create({
  card: {
    paddingHorizontal: space.x4,
    paddingTop: space.x2,
    paddingBottom: space.x5,
    borderBottomWidth: 1,
    borderColor: color.neutral.x300,
    borderBottomLeftRadius: space.x4,
    borderBottomRightRadius: space.x4,
    backgroundColor: color.neutral.x100,
  },
  titleRow: { minHeight: space.x4, flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  title: { flex: 1 },
  change: { fontSize: font.size.x14 },
});
