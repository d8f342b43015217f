/*
 * Renders the form for withdrawing an amount to a bank account, together with the sheet that
 * confirms it. `useWithdrawal` owns the amount, the terms and the current step; this screen adds
 * only the focus of the input and the tracking of a finished entry. The step selects what lies
 * over the form: nothing while editing, the confirmation sheet, a loading view while paying, or
 * the success sheet. While the hook reports loading, a loading area replaces the whole form.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { BottomSheet } from '@/app-components/sheet/BottomSheet';
import { Input } from '@/components/inputs/Input';
import { Loading } from '@/components/Loading';
import { LoadingArea } from '@/components/LoadingArea';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { analyticsTrack } from '@/utils';
import { WalletPage } from '../components/WalletPage';
import { useWithdrawal } from './useWithdrawal';
import { maskedAccount, type Terms } from './withdrawalRules';
import { PolicyLinks, WithdrawConfirmationSheet, WithdrawSuccessSheet } from './withdrawSheets';

const { space } = tokens.qo;
const ids = testids.withdrawScreen;

const trackAmountEntered = () =>
  analyticsTrack('INSERT_AMOUNT_TO_WITHDRAW', { source: 'WITHDRAWAL_SCREEN' });

/** Tracks each hiding of the keyboard. Returns a blur handler, for where none ever shows. */
function useAmountEnteredEvent() {
  // A ref suffices, since nothing on screen depends on it. Once a keyboard has shown, it stays
  // true until the screen unmounts.
  const hasKeyboard = useRef(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => (hasKeyboard.current = true)),
      Keyboard.addListener('keyboardDidHide', trackAmountEntered),
    ];
    // Without this removal, the listeners would outlive the screen and go on tracking keyboards
    // that other screens hide.
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  // When an on-screen keyboard is in use, its hiding already sends the event, so tracking the blur
  // as well would count one entry twice. With a hardware keyboard, the blur is the only sign that
  // typing has ended.
  return () => {
    if (!hasKeyboard.current) trackAmountEntered();
  };
}

export function WithdrawAmountScreen(props: ScreenProps<'WithdrawAmountScreen'>) {
  const { navigation } = props;
  const { clabeNumber } = props.route.params;
  const { currencySymbol } = useSession();
  const withdrawal = useWithdrawal(props);
  const { step, error, bankName, onPressPolicy, onPressTerms } = withdrawal;
  const [isFocused, setFocused] = useState(false);
  const trackBlur = useAmountEnteredEvent();

  // This early return must stay below every hook, because React needs the same hooks in the same
  // order on each render. Setting state during the render does not loop here: the next pass finds
  // `isFocused` false and leaves it alone.
  if (withdrawal.isLoading) {
    // An input that unmounts while focused reports no blur.
    if (isFocused) setFocused(false);
    return (
      <WalletPage navigation={navigation}>
        <LoadingArea />
      </WalletPage>
    );
  }

  // One blur does three things: it resets the border, tells the hook to check the amount on
  // further typing, and tracks the entry if no keyboard event will.
  const onBlur = () => {
    setFocused(false);
    withdrawal.onBlur();
    trackBlur();
  };
  // This colour applies only without an error; the error colour takes precedence over it, even
  // while the input has the focus.
  const restingBorder = isFocused ? color.brand.primary : color.neutral.x300;

  // While paying, the loading view replaces the sheet altogether, so nothing can be confirmed or
  // closed until the payout is answered. As the sheet fades out, the step is already 'editing', so
  // its confirmation content is still mounted and its button can still be pressed;
  // `finalizeWithdraw` ignores such a press. The fee handed to the sheet may be missing when the
  // terms failed to load, and the sheet then shows dashes instead of a free withdrawal.
  return (
    <WalletPage navigation={navigation}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <FreeWithdrawals terms={withdrawal.terms} />
        <Input
          isDark
          title={strings.amountToWithdraw}
          titleStyle={styles.label}
          value={withdrawal.text}
          onChangeText={withdrawal.onChangeAmount}
          onFocus={() => setFocused(true)}
          onBlur={onBlur}
          placeholder={`${currencySymbol}0.000`}
          isPlaceholderCapital={false}
          keyboardType="number-pad"
          maxLength={200}
          error={error}
          errorStyle={styles.error}
          styleContainer={[
            styles.box,
            { borderColor: error ? color.negative.x700 : restingBorder },
          ]}
          style={styles.amount}
          testID={ids.amount}
        />
        <View style={styles.card}>
          <View style={styles.grows}>
            <QoText type="body3">{strings.destinationAccount}</QoText>
            <QoText type="heading6" color={color.neutral.x700} testID={ids.name}>
              {bankName || strings.accountName}
            </QoText>
            <QoText type="body2" testID={ids.account}>
              {maskedAccount(clabeNumber)}
            </QoText>
          </View>
          <QoButton
            type="link"
            label={strings.edit}
            onPress={withdrawal.onPressEditAccount}
            testID={ids.editButton}
          />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <QoButton
          size="medium"
          label={strings.withdrawMoney}
          onPress={withdrawal.onPressWithdraw}
          containerStyle={styles.wide}
          testID={ids.withdrawButton}
        />
        <PolicyLinks
          intro={`${strings.updated_privacy_policy_cta} `}
          onPressPolicy={onPressPolicy}
          onPressTerms={onPressTerms}
          policyTestID={ids.privacy}
          termsTestID={ids.termsAndConditions}
        />
      </View>
      {step === 'paying' ? (
        <Loading />
      ) : (
        <BottomSheet
          visible={step !== 'editing'}
          size="auto"
          closeSheet={withdrawal.closeSheet}
          testID={ids.bottomSheet}
        >
          {step === 'done' ? (
            <WithdrawSuccessSheet
              onPressAccept={withdrawal.closeSheet}
              testID={ids.withdrawSuccess}
            />
          ) : (
            <WithdrawConfirmationSheet
              clabeNumber={clabeNumber}
              bankName={bankName}
              currencySymbol={currencySymbol}
              amount={withdrawal.amount}
              withdrawalCost={withdrawal.fee}
              onPressPolicy={onPressPolicy}
              onPressTerms={onPressTerms}
              onConfirm={withdrawal.onPressConfirm}
              onEdit={withdrawal.closeSheet}
              testID={ids.withdrawConfirmation}
            />
          )}
        </BottomSheet>
      )}
    </WalletPage>
  );
}

/**
 * Tells the worker how many free withdrawals are left or, once they are used up, what percentage a
 * withdrawal costs.
 */
function FreeWithdrawals({ terms }: { terms: Terms | null }) {
  // Nothing is shown while the terms are unknown, or when none are free but the fee is 0 percent,
  // since there is nothing to announce. With 2 left, the free text appears; with 0 left and a fee
  // above 0, the text about the fee does.
  if (!terms || (terms.freeLeft <= 0 && terms.feePercent === 0)) return null;
  return (
    <View style={styles.terms}>
      <Icon name={icons.checkCircle} size={18} color={color.positive.x700} />
      <QoText type="body2" style={styles.grows} testID={ids.title}>
        {terms.freeLeft > 0
          ? strings.availableFreeWithdrawals(terms.freeLeft)
          : strings.noAvailableFreeWithdrawals(terms.freeAllowed, terms.feePercent)}
      </QoText>
    </View>
  );
}

/**
 * In `error`, `marginTop` must follow the spread in order to win over a margin from the font
 * style. `grows` gives the text the rest of its row, which keeps the edit button at the far edge
 * of the card.
 */
const styles = StyleSheet.create({
  content: { gap: space.x5, paddingHorizontal: space.x4, paddingVertical: space.x6 },
  terms: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  grows: { flex: 1 },
  label: face(font.subtitle1),
  box: { height: space.x10 },
  amount: face(font.heading3),
  error: { ...face(font.body2), marginTop: 0 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    padding: space.x4,
    borderRadius: space.x2,
    backgroundColor: color.neutral.x200,
  },
  footer: {
    gap: space.x3,
    paddingHorizontal: space.x4,
    paddingTop: space.x2,
    paddingBottom: space.x6,
  },
  wide: { alignSelf: 'stretch' },
});
