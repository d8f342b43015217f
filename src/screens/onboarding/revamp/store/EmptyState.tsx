import { Image, ScrollView, StyleSheet } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { onboardingComponentStyles } from '../frame/onboardingStyles';

type Props = { onRetryPress?: () => void; showNoSpaceAvailable?: boolean };

export function EmptyState({ onRetryPress, showNoSpaceAvailable = false }: Props) {
  const { storesEmptyState, error } = image.img.Onboarding;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Image
        aria-hidden
        source={showNoSpaceAvailable ? storesEmptyState : error}
        resizeMode="contain"
        style={styles.picture}
      />
      <Text size="large" fontFamily="bold" textAlign="center">
        {showNoSpaceAvailable ? strings.storesEmptyStateTitle : strings.troublesToLoadPage}
      </Text>
      {showNoSpaceAvailable ? (
        <Text size="medium" textAlign="center">
          {strings.storesEmptyStateDescription}
        </Text>
      ) : (
        <QoButton
          label={strings.retry}
          onPress={onRetryPress}
          containerStyle={onboardingComponentStyles.wideButton}
          testID={testids.onboardingRevamp.retryButton}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  picture: { width: 190, height: 150 },
});
