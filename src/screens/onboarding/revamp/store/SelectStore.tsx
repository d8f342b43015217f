import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { type StoreSuggestion } from '@/model/Onboarding';
import { color } from '@/theme/color';
import { screenSize } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';
import { onboardingComponentStyles } from '../frame/onboardingStyles';
import { jobOf } from './storeRules';

const ids = testids.onboardingRevamp.storeSelectionScreen;

type Props = {
  storeSelected: StoreSuggestion;
  onConfirmStore: () => void;
  onSelectOtherOption: () => void;
};

/** The proposed store and the job that it offers. */
export function SelectStore({ storeSelected, onConfirmStore, onSelectOtherOption }: Props) {
  const job = jobOf(storeSelected);
  const { name, retailer } = storeSelected.store;
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {job ? (
            <>
              <Image aria-hidden source={job.cover} resizeMode="cover" style={styles.cover} />
              <View style={[styles.section, styles.job]}>
                <Text size="regular">{strings.theIdealUserTypeForYou}</Text>
                <Text size="large" fontFamily="bold">
                  {job.title}
                </Text>
                <Text size="regular" color="dark-gray">
                  {job.caption}
                </Text>
              </View>
            </>
          ) : null}
          <View style={styles.section}>
            <Text size="regular">{strings.theIdealStoreForYouIs}</Text>
            <Text size="xlarge" fontFamily="bold">{`${retailer.name} - ${name}`}</Text>
          </View>
        </View>
      </ScrollView>
      <ActionBar style={onboardingComponentStyles.footer}>
        <QoButton
          label={strings.iWantThisStore}
          onPress={onConfirmStore}
          containerStyle={onboardingComponentStyles.wideButton}
          testID={ids.iWantThisStoreButton}
        />
        <QoButton
          type="text"
          label={strings.chooseOtherStore}
          onPress={onSelectOtherOption}
          containerStyle={styles.other}
          testID={ids.chooseOtherStoreButton}
        />
      </ActionBar>
    </>
  );
}

/** Short screens crop the cover, so that the store's name stays in view. */
const coverHeight = screenSize.height < 640 ? 96 : ((screenSize.width - 32) * 180) / 343;

const styles = StyleSheet.create({
  content: { padding: 16 },
  card: { borderRadius: 8, overflow: 'hidden', backgroundColor: color.neutral.x100 },
  cover: { width: '100%', height: coverHeight },
  section: { gap: 4, padding: 16 },
  job: { borderBottomWidth: 1, borderColor: color.neutral.x300 },
  other: { marginTop: 12 },
});
