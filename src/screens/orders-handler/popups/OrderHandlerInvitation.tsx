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
import { InvitationCloseButton, ModalInvitation } from './ModalInvitation';
import { OfferDetails } from './OfferDetails';
import { OrderIdSection } from './OrderIdSection';

const ids = testids.orderHandler;

type Props = { handler: OrdersHandlerWithPopups };

/** The current invitation. Hidden while a reply is in flight. */
export function OrderHandlerInvitation({ handler }: Props) {
  const { popupQuest, invitation, isInvitationHidden, replyingOH } = handler.state;
  if (!popupQuest || isInvitationHidden || replyingOH) return null;
  // Remount to restart the countdown for a new invitation.
  const key = `${popupQuest.id} ${invitation?.updated_at}`;
  // Hidden under a forced assignment's sheet, but kept mounted so that the countdown continues.
  const isCovered = !!handler.state.forceAssignedQuest;
  return (
    <View style={isCovered ? styles.covered : styles.inView}>
      <Offer key={key} handler={handler} quest={popupQuest} />
    </View>
  );
}

function Offer({ handler, quest }: Props & { quest: Quest }) {
  const { invitation, invitationTimeout: isExpired } = handler.state;
  const { chooseRejectOption, chooseTimeoutOption, expire } = handler.invitations;
  const [openedAt] = useState(Date.now);
  const [seconds] = useState(() => countdownOf(invitation, quest.type, trustedNow()));
  const [isUrgent, setUrgent] = useState(false);
  useEffect(() => {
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
  return (
    <ModalInvitation customCloseButton={isExpired ? null : reject}>
      {isExpired ? null : <TimeBar seconds={seconds} isUrgent={isUrgent} />}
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
            <CountdownView
              initial={openedAt}
              duration={seconds}
              onlySeconds
              textProps={[styles.seconds, { color: textColor }]}
              onComplete={expire}
            />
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

/** Empties from left to right. Uses the native driver to stay cheap on slow phones. */
function TimeBar({ seconds, isUrgent }: { seconds: number; isUrgent: boolean }) {
  const { width } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: Math.max(0, seconds) * 1000,
      easing: Easing.linear,
      useNativeDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [progress, seconds]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, width] });
  const backgroundColor = isUrgent ? color.negative.x700 : color.brand.primary;
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, { backgroundColor, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  covered: { display: 'none' },
  inView: { display: 'contents' },
  track: { height: 6, backgroundColor: color.neutral.x300 },
  bar: { height: '100%' },
  content: { flexShrink: 1, padding: dims.horizontalSpace, paddingBottom: 8 },
  countdown: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 4 },
  seconds: { ...face(font.heading5), fontVariant: ['tabular-nums'] },
  lost: { textAlign: 'center', marginBottom: 8 },
  details: { flexShrink: 1 },
  dimmed: { opacity: 0.6 },
});
