/*
 * Shows the details of one wallet transaction: logo and title, optional subtitle and brand,
 * labelled facts, then a payment summary. DetailItem passes the raw fields down, and the small
 * helpers below decide whether anything is drawn, so a transaction with gaps gives a shorter list,
 * not blank rows. The summary heading is the exception, as it stays even when both amounts are
 * missing. Nothing here holds state or loads data.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText, type QoTextType } from '@/components/QoText';
import { strings } from '@/locales';
import { type TransactionDetail } from '@/model/Wallet';
import { color } from '@/theme/color';
import { type Glyph, isGlyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { convertDate } from '@/utils';

const { space } = tokens.qo;

export function DetailItem(props: TransactionDetail & { testID?: string }) {
  const { date, distance } = props;
  // Going through String lets a number, a numeric string or a missing value share one path: "12.6"
  // parses to 12.6 and shows as "13 km", while undefined becomes NaN and the row is dropped. A
  // distance of 0 is still shown, as "0 km".
  const kilometres = parseFloat(String(distance));
  return (
    <View style={detailItemStyles.content} testID={props.testID}>
      <View style={detailItemStyles.row}>
        <Logo logo={props.logo} />
        <QoText type="heading5" color={color.neutral.x700} style={detailItemStyles.wraps}>
          {props.autoPayment ? <QoText type="subtitle1">{`${strings.order} # `}</QoText> : null}
          {props.title}
        </QoText>
      </View>
      <View>
        {props.subtitle ? <QoText type="subtitle1">{props.subtitle}</QoText> : null}
        {props.brand ? <QoText type="body2">{props.brand}</QoText> : null}
      </View>
      <Fact icon={icons.receipt} label={strings.accountNumber} value={props.account} />
      <Fact
        icon={icons.time}
        label={strings.date}
        value={date && convertDate(date, 'MMMM DD, YYYY HH:mm', true)}
      />
      <Fact icon={icons.homePin} label={strings.deliveredIn} value={props.address} />
      <Fact
        icon={icons.route}
        label={strings.madeDistance}
        value={Number.isNaN(kilometres) ? null : `${Math.round(kilometres)} km`}
      />
      <Fact
        icon={icons.calendarChecked}
        label={strings.enlistedItems}
        value={props.totalLineItems}
      />
      <QoText type="overline" color={color.neutral.x500} style={detailItemStyles.heading}>
        {strings.paymentSummary.toUpperCase()}
      </QoText>
      <Payment type="body2" label={strings.quorviPayment} amount={props.amount} />
      <Payment type="heading5" label={strings.order_summary_total} amount={props.amountTotal} />
    </View>
  );
}

/**
 * The logo is either a glyph name or an image source. A string that isGlyph rejects draws nothing,
 * because it can't be passed on as an icon name.
 */
function Logo({ logo }: Pick<TransactionDetail, 'logo'>) {
  if (typeof logo === 'string') {
    return isGlyph(logo) ? <Icon name={logo} size={24} color={color.neutral.x600} /> : null;
  }
  if (!logo) return null;
  return <Image aria-hidden source={logo} resizeMode="contain" style={detailItemStyles.logo} />;
}

type FactProps = { icon: Glyph; label: string; value?: string | number | null };

/**
 * Null, undefined and the empty string hide the row, but 0 does not, so a count of zero items is
 * still listed. A plain truthiness test here would lose that.
 */
const Fact = ({ icon, label, value }: FactProps) =>
  value == null || value === '' ? null : (
    <View style={detailItemStyles.row}>
      <Icon name={icon} size={16} color={color.neutral.x500} />
      <QoText type="body2" style={detailItemStyles.wraps}>{`${label}: ${value}`}</QoText>
    </View>
  );

type PaymentProps = { type: QoTextType; label: string; amount?: string | null };

/**
 * Amounts arrive as ready-made text and are shown unchanged. A missing or empty amount hides the
 * row, while the string "0" is truthy and keeps it.
 */
const Payment = ({ type, label, amount }: PaymentProps) =>
  amount ? (
    <View style={detailItemStyles.row}>
      <QoText type={type}>{label}</QoText>
      <View style={detailItemStyles.rule} />
      <QoText type={type}>{amount}</QoText>
    </View>
  ) : null;

const detailItemStyles = StyleSheet.create({
  content: { gap: space.x2, paddingBottom: space.x4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  wraps: { flex: 1 },
  logo: { width: 43, height: 43 },
  heading: { marginTop: space.x3 },
  rule: { flex: 1, height: 1, backgroundColor: color.neutral.x300 },
});
