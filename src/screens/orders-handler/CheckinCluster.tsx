/*
 * Lists the stores of a cluster and sends the worker's check-in for it. The button in CheckinView
 * starts storeCheckIn, which calls checkInAtCluster with the route params and the user's type. A
 * returned store leads to the success screen with a receipt built here; otherwise an alert shows
 * the trace id and the worker stays on this screen. isSending covers the request with a loader.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/app-components/Icon';
import { AnimatedView } from '@/components/AnimatedView';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type CheckinSuccessParams } from '@/model/routeParams/marketplace';
import { CheckinView } from '@/screens/quests/shared/CheckinView';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { storeLines } from './clusterRules';
import { checkInAtCluster } from './handler/clusterCheckin';
import { showErrorAlert } from './handler/context';

/** Checks in to a cluster: a group of nearby stores. */
export function CheckinCluster({ navigation, route }: ScreenProps<'CheckinCluster'>) {
  const { bottom } = useSafeAreaInsets();
  const { userTypeData, userTypeId } = useSession();
  const [isSending, setSending] = useState(false);
  const { params } = route;
  // Must stay below the hooks: returning earlier would change the number of hooks between renders,
  // which React does not allow.
  if (!params) return null;
  const { cluster } = params;

  // A press while a request is marked as sending is ignored.
  const storeCheckIn = async () => {
    if (isSending) return;
    setSending(true);
    // userTypeId is written after the spread, so the session's value wins over one of the same
    // name in the params.
    const { store, traceId } = await checkInAtCluster({ ...params, userTypeId });
    // Cleared before the result is examined, so both outcomes remove the loader and the button
    // works again after a failure or a return from the success screen.
    setSending(false);
    // A missing store is the sign of failure; the alert gets the trace id of that request.
    if (!store) return showErrorAlert(strings.networkError, traceId);
    // The reference is the time of the successful answer in milliseconds, taken from the device
    // clock. The type of user falls back to the shopper text with ||, so an empty name is replaced
    // too, which ?? would let through.
    const receipt: CheckinSuccessParams = {
      clusterName: cluster.name,
      reference: Date.now(),
      typeOfUser: userTypeData.name || strings.userTypeShopper,
      store,
    };
    navigation.navigate('CheckinSuccess', receipt);
  };

  // The bottom padding adds the safe area to the usual 24: an inset of 34 gives 58, and no inset
  // leaves 24. It overrides the vertical padding of the content style at the bottom only. The
  // position can serve as the key because the lines are plain text derived from the params and are
  // not reordered here.
  return (
    <View style={styles.screen}>
      <NavHeader
        title={cluster.name ?? ''}
        leftButton={<BackButton goBack={navigation.goBack} />}
        rightButtons="none"
        backgroundColors={color.informative.x700}
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}>
        <QoText type="heading5" color={color.neutral.x700} style={styles.title}>
          {strings.this_sector_includes_the_following_stores}
        </QoText>
        <AnimatedView motion="fadeInDown" style={styles.stores}>
          {storeLines(cluster.stores ?? [], strings.and__more).map((line, position) => (
            <View key={position} style={styles.store}>
              <Icon name={icons.storefront} size={22} color={color.informative.x700} />
              <QoText style={styles.name}>{line}</QoText>
            </View>
          ))}
        </AnimatedView>
        <CheckinView showCheckInPopup={() => void storeCheckIn()} />
      </ScrollView>
      {isSending ? <Loading /> : null}
    </View>
  );
}

/**
 * The flex on name gives the text the width left beside the icon, so a long store line wraps
 * inside the row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  content: { paddingVertical: 24 },
  title: { textAlign: 'center', paddingHorizontal: dims.horizontalSpace },
  stores: { padding: dims.horizontalSpace, gap: 12 },
  store: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
