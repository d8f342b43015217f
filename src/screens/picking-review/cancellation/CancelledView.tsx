import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';

const white = color.neutral.x100;

/** Every way out goes through `onPressDone`: the cancelled task's screens still lie underneath. */
export function CancelledView({ quest, onPressDone }: { quest: Quest; onPressDone: () => void }) {
  const ids = testids.cancelScreen;
  const navigation = useNavigation();
  const { onBack } = useStable({
    onBack() {
      onPressDone();
      return true;
    },
  });
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);
  useFocusEffect(useCallback(() => onBackPress(onBack), [onBack]));

  return (
    <View style={styles.page}>
      <AnimatedView motion="fadeIn" delay={500}>
        <QoText type="heading3" color={white} isCentred>
          {strings.task.toUpperCase()}
        </QoText>
        <QoText color={white} isCentred testID={ids.brand}>
          {quest.brand?.name}
        </QoText>
      </AnimatedView>
      <VectorAnimation source={animation.success} width={160} height={160} loop={false} />
      <AnimatedView motion="fadeInUp" delay={500}>
        <QoText role="status" type="heading2" color={white} isCentred testID={ids.title}>
          {strings.questCancelled}
        </QoText>
      </AnimatedView>
      <AnimatedView motion="fadeInUp" delay={1000} style={styles.button}>
        <Button
          text={strings.questGoBack}
          noUppercase
          backgroundColor={white}
          onPress={onPressDone}
          testID={ids.buttonBack}
        />
      </AnimatedView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(16),
    padding: rem(24),
    backgroundColor: color.brand.primary,
  },
  button: { width: '100%' },
});
