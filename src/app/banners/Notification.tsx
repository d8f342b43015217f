/*
 * Slides a banner in from the top, vibrates, and slides it out again on a button press or after a
 * countdown. Every way of closing goes through `close`, which starts the exit animation and tells
 * the parent only after a delay, so the parent has to keep the banner mounted until then. One
 * animated offset drives both directions, and a timer ref records that closing has begun.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { useNativeDriver } from '@/platform/display/motion';
import { vibrate } from '@/platform/media/vibration';
import { type InAppNotification } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { getStatusBarHeight } from '@/theme/screenMetrics';

/**
 * Distance of the slide in both directions. It has to be at least the rendered height of the
 * banner, or a strip would stay visible before entry and after exit.
 */
const HEIGHT = 250;
const ENTER_MS = 300;
const EXIT_MS = 300;
/**
 * Longer than `EXIT_MS`, so the 300 ms slide has ended, with 700 ms to spare, before the parent is
 * told to remove the banner.
 */
const UNMOUNT_DELAY_MS = 1000;

type NotificationProps = {
  notification: InAppNotification;
  /** Seconds until it auto-dismisses. */
  notificationTime?: number;
  /** Called after the exit animation. Another banner may have replaced this one by then. */
  closeNotification: (notification: InAppNotification) => void;
  openLink: (url: string) => void;
};

/** In-app banner for a foreground push. The parent must key it by notification. */
export function Notification(props: NotificationProps) {
  const { notification, closeNotification, openLink } = props;
  const { title, body, launchURL } = notification;
  // `||` rather than `??`, so a time of 0 also becomes 5 seconds instead of closing the banner at
  // once.
  const seconds = props.notificationTime || 5;
  // The initializer function runs once, so re-renders keep the same animated value and don't
  // restart the slide.
  const [offset] = useState(() => new Animated.Value(-HEIGHT));
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The target also picks the easing: 0 is the entry and slows down at the end, while -250 is the
  // exit and speeds up.
  const slide = useCallback(
    (toValue: number, duration: number) =>
      Animated.timing(offset, {
        toValue,
        duration,
        easing: toValue ? Easing.in(Easing.ease) : Easing.out(Easing.ease),
        useNativeDriver,
      }).start(),
    [offset],
  );
  // A set timer means that closing is under way, so a second press, or the countdown ending after
  // a press, does nothing. The ref is not reset, which makes closing a one-time step for each
  // mounted banner.
  const close = useCallback(() => {
    if (closeTimer.current) return;
    slide(-HEIGHT, EXIT_MS);
    closeTimer.current = setTimeout(() => closeNotification(notification), UNMOUNT_DELAY_MS);
  }, [slide, closeNotification, notification]);

  useEffect(() => {
    vibrate();
    slide(0, ENTER_MS);
  }, [slide]);
  // With the default of 5 the timer runs for 5000 ms. The effect depends on `close`, so a new
  // `closeNotification` function from the parent restarts the countdown.
  useEffect(() => {
    const autoCloseTimer = setTimeout(close, seconds * 1000);
    return () => clearTimeout(autoCloseTimer);
  }, [close, seconds]);
  // If the banner unmounts during the exit, for example because its key changed, the pending
  // `closeNotification` call is dropped.
  useEffect(() => () => clearTimeout(closeTimer.current), []);

  const onPressLink = (url: string) => {
    close();
    openLink(url);
  };

  return (
    <Animated.View role="alert" style={[styles.banner, { transform: [{ translateY: offset }] }]}>
      <View style={styles.row}>
        <Icon name={icons.checkCircle} size={40} color={color.neutral.x300} />
        <View style={styles.texts}>
          {title ? (
            <QoText type="subtitle1" color={color.neutral.x100}>
              {title}
            </QoText>
          ) : null}
          {body ? (
            <QoText type="body2" color={color.neutral.x100}>
              {body}
            </QoText>
          ) : null}
        </View>
      </View>
      <View style={styles.buttons}>
        <BannerButton text={strings.close} onPress={close} />
        {launchURL ? (
          <BannerButton
            text={launchURL.includes('/task/') ? strings.see_task : strings.open}
            onPress={() => onPressLink(launchURL)}
          />
        ) : null}
      </View>
    </Animated.View>
  );
}

const BannerButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable role="button" hitSlop={hitSlopFor(30)} onPress={onPress} style={styles.button}>
    <QoText type="body3" numberOfLines={1} color={color.neutral.x100}>
      {text.toUpperCase()}
    </QoText>
  </Pressable>
);

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1000,
    elevation: 20,
    paddingTop: getStatusBarHeight() + 16,
    paddingBottom: 16,
    paddingHorizontal: 16,
    gap: 12,
    backgroundColor: color.brand.primary,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: {
    minWidth: 100,
    height: 30,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.neutral.x100,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
