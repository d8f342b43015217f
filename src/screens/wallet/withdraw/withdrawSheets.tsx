/*
 * Draws the two sheets that end a withdrawal: one to confirm the amount, cost and total, and one
 * to say that the payout is in process. Both hold no state; the figures, test ids and handlers
 * come in as props, and every button or link only calls a handler. The cost and total are
 * formatted here from the amount and fee passed in, while the account mask and the whole-unit
 * amount come from the withdrawal rules.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { QoText, type QoTextType } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { StyleFont } from '@/utils';
import { TextLink } from '../components/TextLink';
import { maskedAccount, wholeAmountText } from './withdrawalRules';

const { space } = tokens.qo;
const ids = testids.withdrawScreen;

/**
 * Stands for a figure that depends on an unknown fee, so that it is not mistaken for a free
 * withdrawal.
 */
const UNKNOWN = '—';

type LinkHandlers = { onPressPolicy: () => void; onPressTerms: () => void };

/**
 * The test ids are passed in because the links can appear in more than one place, and each place
 * needs its own.
 */
type PolicyLinksProps = LinkHandlers & { intro: string; policyTestID: string; termsTestID: string };

/**
 * The links are nested inside one text, so they wrap with the sentence. The privacy label loses
 * its trailing space, which would otherwise stand before the comma.
 */
export const PolicyLinks = (props: PolicyLinksProps) => (
  <QoText type="body3" isCentred>
    {props.intro}
    <TextLink
      text={strings.privacy.trimEnd()}
      onPress={props.onPressPolicy}
      style={styles.link}
      testID={props.policyTestID}
    />
    {', '}
    <TextLink
      text={strings.termsOfUse}
      onPress={props.onPressTerms}
      style={styles.link}
      testID={props.termsTestID}
    />
  </QoText>
);

type RowProps = { label: string; value: string; type?: QoTextType };

/**
 * Without a `type`, label and value differ in style; with one, both take it, as in the total row.
 * A long value shrinks and wraps instead of pushing the label out.
 */
const Row = ({ label, value, type }: RowProps) => (
  <View style={styles.row}>
    <QoText type={type ?? 'body2'}>{label}</QoText>
    <QoText type={type ?? 'subtitle1'} color={color.neutral.x700} style={styles.value}>
      {value}
    </QoText>
  </View>
);

type ConfirmationProps = LinkHandlers & {
  clabeNumber: string;
  bankName?: string;
  currencySymbol: string;
  amount: number;
  /** Null if the fee terms could not be loaded. */
  withdrawalCost: number | null;
  onConfirm: () => void;
  onEdit: () => void;
  testID?: string;
};

/**
 * Null and zero fees must stay apart: null means unknown, zero means free. A test for falsiness
 * would show an unknown fee as free.
 */
export function WithdrawConfirmationSheet(props: ConfirmationProps) {
  const { amount, withdrawalCost: fee, currencySymbol } = props;
  // With "$", a fee of 1.96 shows as "$ 1.96", and a fee of 0 as the word for free.
  const cost =
    fee === null ? UNKNOWN : fee === 0 ? strings.free : `${currencySymbol} ${fee.toFixed(2)}`;
  // The fee is added to the amount, not taken from it: 98 with a fee of 1.96 gives "$ 99.96". A
  // free withdrawal of 98 gives "$ 98.00", and an unknown fee leaves the total unknown too.
  const total = fee === null ? UNKNOWN : `${currencySymbol} ${(amount + fee).toFixed(2)}`;
  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.sheet} testID={props.testID}>
      <QoText role="heading" type="heading5" color={color.neutral.x700} isCentred>
        {strings.transactionDetail}
      </QoText>
      <View>
        <QoText type="body2">{strings.depositSentAccount}</QoText>
        <QoText type="subtitle1">{maskedAccount(props.clabeNumber)}</QoText>
        {props.bankName ? <QoText type="subtitle1">{props.bankName}</QoText> : null}
      </View>
      <Row label={strings.withdrawAmount} value={wholeAmountText(String(amount), currencySymbol)} />
      <View style={styles.separator} />
      <Row label={strings.withdrawalCost} value={cost} />
      <View style={styles.separator} />
      <Row type="heading5" label={strings.total} value={total} />
      <QoText type="body3">
        <QoText type="subtitle2">{`${strings.note}: `}</QoText>
        {strings.periodOfReceivingMoney}
      </QoText>
      <PolicyLinks
        intro={strings.confirmAcceptingPolicy}
        onPressPolicy={props.onPressPolicy}
        onPressTerms={props.onPressTerms}
        policyTestID={ids.confirmationSheetPrivacy}
        termsTestID={ids.confirmationSheetTerms}
      />
      <QoButton
        size="medium"
        label={strings.confirmDeposit}
        onPress={props.onConfirm}
        containerStyle={styles.wide}
        testID={ids.confirmWithdrawButton}
      />
      <QoButton
        type="text"
        size="medium"
        label={strings.editTransaction}
        onPress={props.onEdit}
        testID={ids.editAmountButton}
      />
    </ScrollView>
  );
}

type SuccessProps = { onPressAccept: () => void; testID?: string };

/**
 * The picture is decorative and hidden from screen readers; the heading carries the message.
 */
export const WithdrawSuccessSheet = ({ onPressAccept, testID }: SuccessProps) => (
  <View style={styles.success} testID={testID}>
    <Image
      aria-hidden
      source={image.withdraw.WithdrawalProcess}
      resizeMode="contain"
      style={styles.picture}
    />
    <QoText role="heading" type="heading4" color={color.neutral.x700} isCentred>
      {strings.withdrawInProcess}
    </QoText>
    <QoText type="body2" isCentred>
      {strings.processDescription}
    </QoText>
    <QoButton
      size="medium"
      label={strings.accept}
      onPress={onPressAccept}
      containerStyle={styles.wide}
      testID={ids.acceptWithdrawButton}
    />
  </View>
);

/**
 * The components above can use these styles because they read them only when they render, after
 * the module has loaded.
 */
const styles = StyleSheet.create({
  // The sheet itself clips content that is taller than a small screen.
  scroll: { maxHeight: dims.screenHeight * 0.87 },
  sheet: { gap: space.x3 },
  success: { gap: space.x4, paddingBottom: space.x4 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.x4 },
  value: { flexShrink: 1, textAlign: 'right' },
  separator: { height: 1, backgroundColor: color.neutral.x300 },
  link: { ...StyleFont.bold, color: color.brand.primary },
  wide: { alignSelf: 'stretch' },
  picture: { width: '100%', height: 120 },
});
