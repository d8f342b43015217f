/*
 * Shows how a redemption order ended: submitted, refused for lack of funds, or failed. The screens
 * take their facts from the route parameters and send no order themselves. Where the payment may
 * have gone through, leaving by the button or by going back runs the same `end`, which refreshes
 * the user's data and goes to the balance. After a plain failure, going back leads to the form for
 * another attempt.
 */
import { usePreventRemove } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { type Glyph } from '@/theme/glyphs';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { tokens } from '@/theme/tokens';
import { analyticsTrack } from '@/utils';
import { WalletPage } from '../components/WalletPage';
import { PinnedButton } from './PinnedButton';

const { space } = tokens.qo;

/**
 * The fixed source groups the events of these screens under one name in analytics.
 */
const track = (event: string) => analyticsTrack(event, { source: 'PAYMENT_SUMMARY' });

function useSummaryTitle(navigation: ScreenNavigation) {
  useLayoutEffect(() => navigation.setOptions({ title: strings.paymentSummary }), [navigation]);
}

/** Once the payment may have gone through, going back must not return to the filled-in form. */
function useBackAsEnd(navigation: ScreenNavigation, isEnabled: boolean, end: () => void) {
  // While enabled, this holds up each action that would remove the screen. A back press or gesture
  // becomes `end`. The `navigate` inside `end` can remove the screen as well and then arrives here
  // with another type, so it must be dispatched again; without that, the worker could not leave.
  usePreventRemove(isEnabled, ({ data: { action } }) => {
    if (action.type === 'GO_BACK' || action.type === 'POP') end();
    else navigation.dispatch(action);
  });
}

type BandProps = { icon: Glyph; size: number; tint: string; title: string; testID: string };

/**
 * The heading strip at the top of an outcome. The icon's name, size and tint are passed in, so the
 * same strip serves good and bad news.
 */
const Band = ({ icon, size, tint, title, testID }: BandProps) => (
  <View style={styles.band} testID={testID}>
    <Icon name={icon} size={size} color={tint} />
    <QoText role="heading" type="heading5" color={color.neutral.x700} style={styles.title}>
      {title}
    </QoText>
  </View>
);

const Row = ({ label, value }: { label: string; value: string }) => (
  <View>
    <QoText type="body2">{`${label}:`}</QoText>
    <QoText type="heading6" color={color.neutral.x700}>
      {value}
    </QoText>
  </View>
);

export function RedeemSuccessScreen({ navigation, route }: ScreenProps<'RedeemSuccessScreen'>) {
  // The summary is the one that was submitted, handed over by the form's screen, so nothing has to
  // be loaded here.
  const { accountType, account, companyName, amount } = route.params.summary;
  const { updateUserData } = useSession();
  const ids = testids.redeemSuccessScreen;

  // Runs for the button and for going back. The refresh is not awaited, so the worker gets to the
  // balance without waiting for the network.
  const end = () => {
    track('SELECT_PENDING_PAYMENT');
    void updateUserData(undefined, { isSilent: true });
    navigation.navigate('BalanceScreen');
  };
  useSummaryTitle(navigation);
  // Enabled in every case, because a submitted order must not be sent again from the form below.
  useBackAsEnd(navigation, true, end);
  // The empty dependency list records the view once per mount and not on each render.
  useEffect(() => track('VIEW_PENDING_PAYMENT'), []);

  return (
    <WalletPage navigation={navigation}>
      <Band
        icon={icons.close}
        size={35}
        tint={color.positive.x700}
        title={strings.processingPayment}
        testID={ids.successHeader}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <QoText testID={ids.successDescription}>{strings.processingPaymentDescription}</QoText>
        <QoText role="heading" type="heading5" color={color.neutral.x700} testID={ids.successTitle}>
          {strings.rechargeSummary}
        </QoText>
        <View style={styles.rows} testID={ids.successSummary}>
          <Row
            label={accountType === 'phone' ? strings.cellphone : strings.invoiceNumber}
            value={account}
          />
          <Row label={strings.operator} value={companyName} />
          <Row label={strings.amount} value={amount} />
        </View>
      </ScrollView>
      <PinnedButton label={strings.endTask} onPress={end} testID={ids.finalButton} />
    </WalletPage>
  );
}

export function RedeemErrorScreen({ navigation, route }: ScreenProps<'RedeemErrorScreen'>) {
  // A caller may leave out `isUnconfirmed`, which then counts as false. If both flags are true,
  // the lack of funds wins, because it is tested first.
  const { insufficientBalance, isUnconfirmed = false } = route.params;
  useSummaryTitle(navigation);
  return (
    <WalletPage navigation={navigation}>
      {insufficientBalance ? (
        <InsufficientFunds navigation={navigation} />
      ) : (
        <Failure navigation={navigation} isUnconfirmed={isUnconfirmed} />
      )}
    </WalletPage>
  );
}

/**
 * A component of its own, so that the rejected-payment event is tracked just when this outcome is
 * shown. Going back is not intercepted here: the order was refused, so the worker may return to
 * the form and change it.
 */
function InsufficientFunds({ navigation }: { navigation: ScreenNavigation }) {
  const ids = testids.redeemErrorScreen;
  useEffect(() => track('VIEW_REJECTED_PAYMENT'), []);
  const end = () => {
    track('SELECT_REJECTED_FINALIZE');
    navigation.navigate('BalanceScreen');
  };
  return (
    <>
      <Band
        icon={icons.alertCircle}
        size={32}
        tint={color.negative.x700}
        title={strings.insufficientFundsError}
        testID={ids.errorHeader}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <QoText testID={ids.insufficientErrorDescription}>
          {strings.insufficientFundsErrorDescription}
        </QoText>
      </ScrollView>
      <PinnedButton label={strings.endTask} onPress={end} testID={ids.errorFinalButton} />
    </>
  );
}

type FailureProps = { navigation: ScreenNavigation; isUnconfirmed: boolean };

/** An unconfirmed order may have been paid, so it offers no retry. */
function Failure({ navigation, isUnconfirmed }: FailureProps) {
  const { updateUserData } = useSession();
  const ids = testids.redeemErrorScreen;
  // Used when the order is unconfirmed. The refresh fetches the user's data again, since this
  // screen cannot tell whether the payment took place.
  const end = () => {
    void updateUserData(undefined, { isSilent: true });
    navigation.navigate('BalanceScreen');
  };
  // The form's screen lies below with its values still filled in, because this one was pushed on
  // top of it. The worker presses continue there to send a new order.
  const retry = () => {
    track('SELECT_PAY_AGAIN');
    navigation.goBack();
  };
  // Must stay off when a retry is offered: otherwise the `goBack` in `retry` would be caught and
  // turned into `end`.
  useBackAsEnd(navigation, isUnconfirmed, end);

  return (
    <View style={styles.centred}>
      <Icon name={icons.alertCircle} size={64} color={color.negative.x700} testID={ids.errorIcon} />
      <QoText role="heading" type="heading4" color={color.neutral.x700} testID={ids.errorTitle}>
        {strings.errorOccured}
      </QoText>
      <QoText isCentred style={styles.description} testID={ids.errorDescription}>
        {isUnconfirmed ? strings.paymentUnconfirmed : strings.recharchingError}
      </QoText>
      <QoButton
        size="medium"
        label={isUnconfirmed ? strings.endTask : strings.retryPayment}
        onPress={isUnconfirmed ? end : retry}
        containerStyle={styles.button}
        testID={isUnconfirmed ? ids.errorFinalButton : ids.tryAgainButton}
      />
    </View>
  );
}

/**
 * `band` has a minimum height and `title` takes the width beside the icon, so a long translated
 * title wraps and the strip grows.
 */
const styles = StyleSheet.create({
  band: {
    minHeight: 75,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: space.x4,
    backgroundColor: color.neutral.x200,
  },
  title: { flex: 1 },
  content: { gap: space.x4, padding: space.x4 },
  rows: { gap: space.x3 },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.x4 },
  description: { paddingHorizontal: space.x6 },
  button: { width: '90%', marginTop: space.x2 },
});
