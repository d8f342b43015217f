import { type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CopilotProvider, type TooltipProps, useCopilot } from 'react-native-copilot';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';

const { brand, neutral } = color;

function Tooltip({ labels }: TooltipProps) {
  const { currentStep, isFirstStep, isLastStep, goToNext, goToPrev, stop } = useCopilot();
  const button = (text: string | undefined, action: () => Promise<void>) => (
    <Pressable role="button" hitSlop={12} onPress={() => void action()}>
      <QoText type="subtitle1" color={neutral.x100}>
        {text}
      </QoText>
    </Pressable>
  );
  return (
    <View style={styles.box}>
      <QoText type="subtitle1" color={neutral.x100} style={styles.title}>
        {currentStep?.text}
      </QoText>
      <View style={styles.buttons}>
        {isFirstStep ? null : button(labels.previous, goToPrev)}
        {isLastStep ? button(labels.finish, stop) : button(labels.next, goToNext)}
      </View>
    </View>
  );
}

const NoNumber = () => null;

/** Feature tours with react-native-copilot. Screens mark their own steps. */
export function TourProvider({ children }: PropsWithChildren) {
  return (
    <CopilotProvider
      tooltipComponent={Tooltip}
      stepNumberComponent={NoNumber}
      // Copilot's modal and the app both extend under Android's status bar: do not subtract it.
      androidStatusBarVisible
      tooltipStyle={styles.tooltip}
      arrowColor={brand.primary}
      labels={{
        previous: strings.goBack,
        next: strings.continue,
        skip: '',
        finish: strings.understood,
      }}
    >
      {children}
    </CopilotProvider>
  );
}

const styles = StyleSheet.create({
  tooltip: { backgroundColor: 'transparent', padding: 0, maxWidth: 300 },
  box: { width: 300, padding: 16, backgroundColor: brand.primary },
  title: { marginBottom: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24 },
});
