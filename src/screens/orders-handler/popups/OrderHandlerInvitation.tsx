/*
 * Shows the quest currently offered to the worker, with a countdown, a button to take it and,
 * until time runs out, a button to reject it. Handler state decides whether anything is rendered,
 * and the inner component is keyed by the countdown id, so its opening time, length and urgency
 * start afresh with each countdown. When the countdown completes it calls `expire`; the expired
 * look then follows from the handler's `invitationTimeout`, not from local state. The time bar is
 * a separate animation worked out from the same opening time and length.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { useNativeDriver } from '@/platform/display/motion';
import { trustedNow } from '@/services/device/time';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { testids } from '@/theme/testids';
import { secondsUntilUrgent, countdownOf } from '../shared/invitationRules';
import { type OrdersHandlerWithPopups } from '../shared/useOrdersHandler';
import { CountdownView } from './CountdownView';
import { HiddenInvitation, InvitationCloseButton, ModalInvitation } from './ModalInvitation';
import { OfferDetails } from './OfferDetails';
import { OrderIdSection } from './OrderIdSection';

const ids = testids.orderHandler;

type Props = {
  handler: OrdersHandlerWithPopups;
  /** Whether the list is in view: the reasons to choose from open over the invitation. */
  isFocused: boolean;
};

/** The current invitation. Hidden while a reply is in flight. */
export function OrderHandlerInvitation({ handler, isFocused }: Props) {
  const { popupQuest, countdownId, isInvitationHidden, replyingOH } = handler.state;
  if (!popupQuest || isInvitationHidden || replyingOH) return null;
  // A force-assigned quest also puts the invitation out of view, but `Offer` stays mounted and
  // keeps its timers.
  const isInView = isFocused && !handler.state.forceAssignedQuest;
  // An invitation outlasts its countdown, so the same one can be shown again.
  return <Offer key={countdownId} handler={handler} quest={popupQuest} isInView={isInView} />;
}

type OfferProps = Pick<Props, 'handler'> & { quest: Quest; isInView: boolean };

function Offer({ handler, quest, isInView }: OfferProps) {
  const { invitation, invitationTimeout: isExpired, isReturnLookupPending } = handler.state;
  const { chooseRejectOption, chooseTimeoutOption, expire } = handler.invitations;
  // `Date.now` is passed as a function, so only the first render calls it and re-renders keep the
  // same opening time.
  const [openedAt] = useState(Date.now);
  // Fixed at mount: a changed invitation under the same key does not alter the length.
  const [seconds] = useState(() => countdownOf(invitation, quest.type, trustedNow()));
  const [isUrgent, setUrgent] = useState(false);
  useEffect(() => {
    // One-shot switch to the urgent colour. The timer wants milliseconds, so 15 seconds become
    // 15000; the cleanup cancels it on unmount.
    const timer = setTimeout(() => setUrgent(true), secondsUntilUrgent(seconds) * 1000);
    return () => clearTimeout(timer);
  }, [seconds]);

  const reject = (
    <InvitationCloseButton
      text={strings.reject}
      onPress={() => chooseRejectOption(quest)}
      testID={ids.reject}
    />
  );
  const textColor = isUrgent ? color.negative.x700 : color.neutral.x700;
  // The element goes either into the hidden view or into the modal, and moving between them
  // remounts it. `openedAt` is held out here so that both get the same start. Once expired it is
  // null, which leaves nothing to call `expire` again.
  const countdown = isExpired ? null : (
    <CountdownView
      initial={openedAt}
      duration={seconds}
      onlySeconds
      textProps={[styles.seconds, { color: textColor }]}
      onComplete={expire}
    />
  );
  // The countdown continues out of view.
  if (!isInView) return <View style={styles.hidden}>{countdown}</View>;
  // It is lost only if the control tower no longer lists it.
  if (isExpired && isReturnLookupPending) return <HiddenInvitation />;
  // Expiry removes the reject button and the bar and dims the details. The main button changes its
  // label only: it calls `chooseTimeoutOption` in both states.
  return (
    <ModalInvitation customCloseButton={isExpired ? null : reject}>
      {isExpired ? null : <TimeBar openedAt={openedAt} seconds={seconds} isUrgent={isUrgent} />}
      <View style={styles.content}>
        {isExpired ? (
          <QoText type="heading3" color={color.negative.x700} style={styles.lost}>
            {strings.order_lost}
          </QoText>
        ) : (
          <View style={styles.countdown}>
            <QoText type="body2" color={textColor} testID={ids.disappearsIn}>
              {strings.disappears_in}
            </QoText>
            {countdown}
            <QoText type="body2" color={textColor}>
              {strings.seconds}
            </QoText>
          </View>
        )}
        <View style={[styles.details, isExpired && styles.dimmed]}>
          <OfferDetails
            quest={quest}
            reward={Number(quest.rewardAmount ?? 0).toFixed(2)}
            renderOrders={(orders) => <OrderIdSection tasks={orders} />}
          />
        </View>
        <Button
          text={isExpired ? strings.continue : strings.beginTask}
          noUppercase
          backgroundColor={color.brand.primary}
          onPress={() => chooseTimeoutOption(quest)}
          testID={ids.buttonTarted}
        />
      </View>
    </ModalInvitation>
  );
}

type TimeBarProps = { openedAt: number; seconds: number; isUrgent: boolean };

/** Empties from left to right. Uses the native driver to stay cheap on slow phones. */
function TimeBar({ openedAt, seconds, isUrgent }: TimeBarProps) {
  const { width } = useWindowDimensions();
  // Time left when the bar mounts, which may be later than the opening: 4 seconds into 20 leaves
  // 16000 ms. It never drops below 0.
  const [duration] = useState(() => Math.max(0, openedAt + seconds * 1000 - Date.now()));
  // The share already used up: 1 - 16000 / 20000 = 0.2. The lower limit of 1 avoids a division by
  // zero, so a length of 0 starts at 1, an empty bar.
  const [progress] = useState(() => new Animated.Value(1 - duration / Math.max(1, seconds * 1000)));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [progress, duration]);

  // At progress 0.2 on a width of 400 the bar is shifted 80 to the right, baring the track on the
  // left. A transform is used because the native driver cannot animate `width`.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  const backgroundColor = isUrgent ? color.negative.x700 : color.brand.primary;
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, { backgroundColor, transform: [{ translateX }] }]} />
    </View>
  );
}

/**
 * `tabular-nums` gives digits equal width, so the row does not shift as the seconds change.
 */
const styles = StyleSheet.create({
  hidden: { display: 'none' },
  track: { height: 6, backgroundColor: color.neutral.x300 },
  bar: { height: '100%' },
  content: { flexShrink: 1, padding: dims.horizontalSpace, paddingBottom: 8 },
  countdown: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4 },
  seconds: { ...face(font.heading5), fontVariant: ['tabular-nums'] },
  lost: { textAlign: 'center', marginBottom: 8 },
  details: { flexShrink: 1 },
  dimmed: { opacity: 0.6 },
});
