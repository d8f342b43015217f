/*
 * Takes the trainee from the chosen store to the training: it shows the route, opens the
 * navigation sheet and waits for the declaration of arrival. On mount the device position is
 * requested, and the map appears once it is there. Pressing Navigate enables the arrival button,
 * and arrival saves the START_TRAINING step before the next screen opens. The quest comes from
 * withTrainingQuest and is passed on to the start screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { Text } from '@/components/Text';
import { useExclusive } from '@/lib/useExclusive';
import { strings } from '@/locales';
import { TrainingStatus } from '@/model/User';
import { storeTitleOf } from '@/screens/delivery/shared/orderRules';
import { STAGES_ERP, updateStageInERP } from '@/services/account/stages';
import { k } from '@/services/config';
import { type DeviceLocation, getCurrentUserLocation } from '@/services/location/location';
import { useSession } from '@/services/session';
import { storage } from '@/services/storage/storage';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { StepOverlays } from '../shared/StepOverlays';
import { useSignupExit } from '../shared/useSignupExit';
import { RouteToStore } from './RouteToStore';
import { FilledButton, TextButton, traineeStyles } from './traineeViews';
import { useSaveTrainingStep } from './useSaveTrainingStep';
import { type TrainingScreenProps, withTrainingQuest } from './withTrainingQuest';

/** The trainee's way to the store. Arrival is what the worker declares: no distance is checked. */
function RouteScreen({ navigation, quest }: TrainingScreenProps) {
  const exit = useSignupExit(navigation, 'gate');
  const { showNavigationOptions } = useSession();
  const saveTrainingStep = useSaveTrainingStep();
  // isBusy drives the loader while the arrival is being saved.
  const { isBusy, runExclusive } = useExclusive();
  const isFocused = useIsFocused();
  // Kept only in this component, so after a restart the trainee has to press Navigate again before
  // declaring the arrival.
  const [hasStartedNavigation, setStartedNavigation] = useState(false);
  /** Null if no position is available. */
  const [origin, setOrigin] = useState<DeviceLocation | null>();

  useEffect(() => {
    // Makes the navigation sheet ask for the app again.
    void storage.set(k.storageKeys.NAVIGATION_PREF, '');
    // Until this resolves origin is undefined, which keeps the loader up. A null result ends the
    // loading but leaves the map area empty, while the addresses and buttons still work.
    void getCurrentUserLocation().then(setOrigin);
  }, []);

  // The flag is set as the sheet opens, not when a navigation app has been chosen. The stage
  // report is not awaited, so it cannot delay the sheet.
  function navigate() {
    setStartedNavigation(true);
    showNavigationOptions(quest, [], [], [], {});
    void updateStageInERP(STAGES_ERP.NAVIGATE_STORE);
  }

  // Saving comes first, so that a restart resumes at the training rather than at the route. On
  // false the trainee has already seen an alert and stays here, free to press again. The arrival
  // stage is reported only after a successful save.
  async function navigateToNextScreen() {
    if (!(await saveTrainingStep(TrainingStatus.START_TRAINING, quest))) return;
    void updateStageInERP(STAGES_ERP.ARRIVATE_AT_STORE);
    navigation.navigate('StartTrainingScreen', { quest });
  }

  // The map needs a position, a store location and focus. Without focus it is unmounted, so it
  // does not stay alive beneath the start screen; coming back mounts it afresh and fits the route
  // again. Without a store location the area stays plain grey.
  return (
    <View style={[traineeStyles.screen, traineeStyles.underHeader]}>
      <View style={styles.map}>
        {origin && quest.location && isFocused ? (
          <RouteToStore origin={origin} destination={quest.location} quest={quest} />
        ) : null}
      </View>
      <View style={styles.addresses}>
        <AddressRow icon={image.icon.IcoCurrentLocation} title={strings.your_location} />
        <AddressRow
          icon={image.icon.StorePin}
          title={storeTitleOf(quest)}
          address={quest.store?.address}
        />
      </View>
      <ActionBar style={traineeStyles.buttons}>
        <FilledButton text={strings.navigate} onPress={navigate} />
        <TextButton
          text={strings.arrived_at_the_store}
          disabled={!hasStartedNavigation}
          onPress={() => void runExclusive(navigateToNextScreen)}
        />
      </ActionBar>
      <StepOverlays isLoading={isBusy || origin === undefined} exit={exit} />
    </View>
  );
}

/**
 * The wrapper renders RouteScreen only with a quest, which is why the code above reads quest
 * without a null check.
 */
export const ProfilingDeliveryMapScreen = withTrainingQuest(RouteScreen);

/**
 * The address line is dropped when it is undefined, null or empty. The row for the trainee's own
 * position passes none and shows just its title.
 */
function AddressRow(props: { icon: ImageSourcePropType; title: string; address?: string | null }) {
  return (
    <View style={styles.row}>
      <Image aria-hidden source={props.icon} resizeMode="contain" style={styles.icon} />
      <View style={styles.texts}>
        <Text size="regular" fontFamily="bold">
          {props.title}
        </Text>
        {props.address ? <Text size="regular">{props.address}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1, backgroundColor: color.neutral.x200 },
  addresses: {
    gap: 12,
    paddingHorizontal: 24,
    paddingTop: 16,
    paddingBottom: 4,
    borderTopWidth: 1,
    borderColor: color.neutral.x300,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
});
