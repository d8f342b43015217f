/*
 * Fills the screen while its code loads, with a spinner, or with a message and a retry button once
 * loading has failed. The first press on the button repeats the load, and a press after another
 * failure restarts the app.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/app-components/Spinner';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { type FallbackProps } from '@/lib/onDemand';
import { useDelayedFlag } from '@/lib/useDelayedFlag';
import { strings } from '@/locales';
import { restartApp } from '@/platform/lifecycle/restart';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';

/** Loading and error fallback while a screen's chunk loads. */
export function ScreenFallback({ hasFailed, retry }: FallbackProps) {
  // The delay keeps the spinner from flashing when a chunk arrives quickly.
  const showSpinner = useDelayedFlag(!hasFailed);
  const [hasTried, setTried] = useState(false);

  const onPressRetry = () => {
    // After a deploy the old chunks are gone from the server, so only a reload helps.
    if (hasTried) return restartApp();
    // Remembered in this component's state, so the second press restarts only if the fallback
    // stays mounted between the attempts.
    setTried(true);
    retry();
  };

  return (
    <View style={styles.screen}>
      {hasFailed ? (
        <>
          <QoText isCentred>{strings.networkError}</QoText>
          <Button
            text={strings.retry}
            noUppercase
            backgroundColor={color.brand.primary}
            onPress={onPressRetry}
          />
        </>
      ) : null}
      {showSpinner ? <Spinner size="large" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    padding: dims.horizontalSpace,
    backgroundColor: color.neutral.x100,
  },
});
