/*
 * Starts an update check when it mounts and turns the reports it receives into a message and a
 * bar. The listeners write two pieces of state, `status` and `progress`, and the rest is derived
 * from them on render. The message depends on the status alone. The bar and the version line
 * exclude each other: the bar shows while work is going on or progress is above 0, and the version
 * line otherwise.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { QoText } from '@/components/QoText';
import { getLanguage, strings } from '@/locales';
import { useNativeDriver } from '@/platform/display/motion';
import { appUpdates } from '@/platform/lifecycle/appUpdates';
import { type UpdateStatus } from '@/platform/lifecycle/appUpdates.types';
import { k } from '@/services/config';
import { isWorkOpen } from '@/services/navigation/taskStack';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { testids } from '@/theme/testids';

const BAR_WIDTH = dims.screenWidth - 40;
/**
 * On a screen 390 points wide the bar measures 350 and the runner 105.
 */
const RUNNER_WIDTH = BAR_WIDTH * 0.3;
const SWEEP_MS = 1000;

/**
 * The texts are functions so that they are looked up on render, not once when the module loads. A
 * status without an entry, such as `upToDate`, shows no message.
 */
const messages: Partial<Record<UpdateStatus, () => string>> = {
  checking: () => strings.checking_updates,
  downloading: () => strings.downloading_update,
  awaitingUser: () => 'Awaiting user action',
  installing: () => 'Installing update',
  ignored: () => 'Update cancelled by user',
  failed: () => strings.something_failed_with_update,
};

/**
 * `filter(Boolean)` removes the `false` that builds other than `DEV` produce, and an empty label,
 * so no stray separator is left.
 */
const versionLine = () =>
  [
    `Quorvi ${new Date().getFullYear()}, ${k.device.APP_VERSION}`,
    appUpdates.runningLabel(),
    k.device.ENV === 'DEV' && `STAGING / ${getLanguage()}`,
  ]
    .filter(Boolean)
    .join(' / ');

/** Checks for an over-the-air update on mount. Shows its progress, or else the app's version. */
export function VersionFooter() {
  const navigation = useNavigation();
  // Starting as `upToDate` shows the version line until the first report arrives.
  const [status, setStatus] = useState<UpdateStatus>('upToDate');
  const [progress, setProgress] = useState(0);

  useEffect(() => {
    void appUpdates.sync({
      onStatus(next) {
        setStatus(next);
        // The bar stays for as long as progress is above 0, also during `installing`. These two
        // statuses end the attempt, so they reset it to let the version line return.
        if (next === 'failed' || next === 'upToDate') setProgress(0);
      },
      // Rounding to whole hundredths spares renders: 0.423 and 0.424 both become 0.42, and React
      // skips an equal state. A fraction below 0.005 becomes 0 and leaves the runner in place.
      onProgress: (fraction) => setProgress(Math.round(fraction * 100) / 100),
      // The profile stays mounted under other pages and tabs, where the worker may be busy.
      mayRestart: () => navigation.isFocused() && !isWorkOpen(),
    });
  }, [navigation]);

  const message = messages[status]?.();
  const isBusy = status === 'checking' || status === 'downloading';
  return (
    <View style={styles.footer}>
      {message ? (
        <QoText type="caption" isCentred>
          {message}
        </QoText>
      ) : null}
      {isBusy || progress > 0 ? (
        <View accessible role="progressbar" aria-label={message} style={styles.track}>
          {progress > 0 ? (
            <View style={[styles.fill, { width: progress * BAR_WIDTH }]} />
          ) : (
            <Runner />
          )}
        </View>
      ) : (
        <QoText type="caption" isCentred testID={testids.profileScreen.appVersion}>
          {versionLine()}
        </QoText>
      )}
    </View>
  );
}

/** Sweeps across the bar while there is no progress to show. */
function Runner() {
  // The initializer keeps one animated value across renders. It starts a full runner's width left
  // of the track, whose hidden overflow conceals it until it slides in.
  const [translateX] = useState(() => new Animated.Value(-RUNNER_WIDTH));
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(translateX, { toValue: BAR_WIDTH, duration: SWEEP_MS, useNativeDriver }),
    );
    sweep.start();
    // The loop has no end of its own, so it must be stopped when the first real progress replaces
    // the runner or the bar goes away.
    return () => sweep.stop();
  }, [translateX]);
  return (
    <Animated.View style={[styles.fill, { width: RUNNER_WIDTH, transform: [{ translateX }] }]} />
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: 8 },
  track: {
    width: BAR_WIDTH,
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: color.neutral.x300,
  },
  fill: { height: '100%', backgroundColor: color.informative.x700 },
});
