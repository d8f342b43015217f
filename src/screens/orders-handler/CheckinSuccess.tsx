/*
 * Shows the receipt and leads its button, the end of the countdown, an attempt to remove the
 * screen and an incoming link to one `close`, which restarts the app after a short delay.
 * `restartTimer` is what they share: while it is set, further closes do nothing. If the restart
 * fails, `reopen` clears it and starts a new countdown. A check-out has no countdown, so its
 * receipt stays until one of the other ways is used.
 */
import { usePreventRemove } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type CheckinSuccessParams } from '@/model/routeParams/marketplace';
import { reloadOnLink } from '@/platform/lifecycle/reload';
import { restartApp } from '@/platform/lifecycle/restart';
import { storeTitle } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';
import { testids } from '@/theme/testids';
import { analyticsTrack } from '@/utils';
import { LinearGradientModal } from './LinearGradientModal';
import { CountdownView } from './popups/CountdownView';

const ids = testids.orderHandler;

const AUTO_CLOSE_SECONDS = 10;
const RESTART_DELAY_MS = 500;

/** These titles are letter-spaced with spaces; small screens must not wrap inside a word. */
const withNonBreakingSpaces = (title: string) => title.replace(/(\S) (?=\S)/g, '$1\u00a0');

/**
 * Optional facts are spread in only when they exist, so their keys are absent instead of
 * undefined. The brand name goes out only together with a brand id.
 */
function trackReceipt({ showCheckout, store, brand, location }: CheckinSuccessParams) {
  const name = showCheckout ? 'CHECKOUT' : 'CHECKIN';
  analyticsTrack(`VIEW_${name}_SUCCESSFUL`, {
    source: `SUCCESSFUL_${name}_SCREEN`,
    storeId: store?.id,
    timestamp: Date.now(),
    ...(store?.clusterId && { clusterId: store.clusterId }),
    ...(location && { storeLocation: location }),
    ...(brand?.id && { brandId: brand.id, brandName: brand.name }),
  });
}

/**
 * The check-in or check-out receipt. Closing it restarts the app, which loads the new state. Until
 * then the task list receives no orders, so nothing else leads away from the receipt.
 */
export function CheckinSuccess({ route }: ScreenProps<'CheckinSuccess'>) {
  const params = route.params ?? { reference: '', typeOfUser: '' };
  const { showCheckout: isCheckOut = false, clusterName, onNavigateBack } = params;
  // `Date.now` is passed uncalled, so it is read once on mount. The printed time and the fallback
  // registration code therefore stay the same across renders and failed restarts.
  const [openedAt] = useState(Date.now);
  // Also the `key` of `CountdownView`: a new value remounts it, so the countdown runs its full ten
  // seconds again after a failure.
  const [countdownFrom, setCountdownFrom] = useState(openedAt);
  // Stays set after the timer has fired, because the restart may still be under way. Only `reopen`
  // clears it.
  const restartTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Keeps the params of the first render, so that the receipt is tracked once per mount even if
  // the route params change.
  const initialParams = useRef(params);
  useEffect(() => trackReceipt(initialParams.current), []);

  const { close, reopen } = useStable({
    close() {
      // The first close wins: a press just before the countdown ends neither calls
      // `onNavigateBack` twice nor schedules a second restart. A retry after a failure does call
      // it again.
      if (restartTimer.current) return;
      onNavigateBack?.();
      restartTimer.current = setTimeout(() => restartApp(reopen), RESTART_DELAY_MS);
    },
    /** The restart has failed. */
    reopen() {
      restartTimer.current = undefined;
      setCountdownFrom(Date.now());
    },
  });
  // Blocks each removal and calls `close` instead, so going back leaves the receipt visible until
  // the restart.
  usePreventRemove(true, close);
  useEffect(() => reloadOnLink(close), [close]);
  // The worker has closed the app, which loads the new state when it is opened again.
  useEffect(() => () => clearTimeout(restartTimer.current), []);

  return (
    <LinearGradientModal
      title={withNonBreakingSpaces(
        isCheckOut ? strings.checkout_record : strings.entry_record_as,
      ).toUpperCase()}
      subtitle={params.typeOfUser}
      testidsSubtitle={ids.subtitle}
      cta={isCheckOut ? strings.goToMap : strings.questGoBack}
      onPressCta={close}
    >
      <ReceiptField
        label={strings.date_and_time_of_checkin}
        value={dayjs(openedAt).format('DD/MM/YYYY - hh:mm A')}
        valueID={ids.dateAndTimeOfCheckin}
      />
      <ReceiptField
        label={clusterName ? strings.cluster : strings.store}
        value={clusterName || storeTitle(params.store)}
        labelID={ids.titleStore}
        valueID={ids.store}
      />
      <ReceiptField
        label={isCheckOut ? strings.checkout_registration_code : strings.entry_registration_code}
        value={String(params.reference || openedAt)}
        valueID={ids.registrationCode}
      />
      {isCheckOut ? null : (
        <View style={styles.countdown}>
          <QoText color={color.neutral.x100} isCentred>
            {strings.you_will_start_receiving_tasks_in}
          </QoText>
          <CountdownView
            key={countdownFrom}
            initial={countdownFrom}
            duration={AUTO_CLOSE_SECONDS}
            textProps={styles.time}
            onComplete={close}
          />
        </View>
      )}
    </LinearGradientModal>
  );
}

type ReceiptFieldProps = { label: string; value: string; labelID?: string; valueID: string };

const ReceiptField = ({ label, value, labelID, valueID }: ReceiptFieldProps) => (
  <View style={styles.field}>
    <QoText type="body2" color={color.neutral.x100} isCentred testID={labelID}>
      {label}
    </QoText>
    <QoText type="heading5" color={color.neutral.x100} isCentred testID={valueID}>
      {value}
    </QoText>
  </View>
);

/**
 * `tabular-nums` gives all digits the same width, which keeps the centred time from shifting as it
 * counts.
 */
const styles = StyleSheet.create({
  field: { alignItems: 'center', gap: 2 },
  countdown: { alignItems: 'center', marginTop: 8 },
  time: { ...face(font.heading1), color: color.neutral.x100, fontVariant: ['tabular-nums'] },
});
