/*
 * Builds the stores screen from three hooks: one for the stores, the position and the selection,
 * one for the ranking and one for the referral. The screen itself only remembers whether the
 * check-in explanation is open and turns the hooks' values into flags that choose what to render.
 * While the location access is `'prompt'`, a request takes the place of the stores. Otherwise the
 * session's `showStoresAs` picks the map or the list, and both report a chosen store to the same
 * handler.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { Spinner } from '@/app-components/Spinner';
import { Container } from '@/components/container/Container';
import { headerHeight } from '@/components/header/headerStyles';
import { LocationRequest } from '@/components/location/LocationRequest';
import { onDemand } from '@/lib/onDemand';
import { strings } from '@/locales';
import { UserTypeId } from '@/model/User';
import { ModalCheckinInfo } from '@/screens/orders-handler/shared/ModalCheckinInfo';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { Map } from './Map';
import {
  CheckinStateIcon,
  ClusterBanner,
  NoTasksFound,
  ReferralInAppMessage,
} from './StoreNotices';
import { StoresList } from './StoresList';
import { useRanking } from './useRanking';
import { useReferral } from './useReferral';
import { type StoresScreenProps, useStoresScreen } from './useStoresScreen';

/** Lazy, because it is rarely shown. */
const RewardsModal = onDemand(() =>
  import('@/app-components/rewards/RewardsModal').then((m) => m.RewardsModal),
);

/** The marketplace's entry screen: nearby stores with tasks, as a map or a list. */
export function StoresScreen(props: StoresScreenProps) {
  const { navigation } = props;
  const { currencySymbol, requireCheckin, showStoresAs, supportOrdersHandler, userTypeId } =
    useSession();
  // All hooks have to stay above the early return for `isReady`, since React needs the same hooks
  // in the same order on every render.
  const { stores, position, selection, isFocused, isReady } = useStoresScreen(props);
  const { ranking, hideRanking, openReservationInfo } = useRanking(navigation);
  // `offer` decides whether the message shows. Whatever else the hook returns is spread into
  // `ReferralInAppMessage`, so its names have to match the props there.
  const { offer, ...referral } = useReferral(navigation);
  const [showModalCheckinInfo, setShowModalCheckinInfo] = useState(false);

  const { cluster, isEmpty } = stores;
  // Only `'prompt'` brings up the request. Any other access shows the stores, but the map has its
  // location button only with `'granted'`.
  const showRequestLocationPermission = position.access === 'prompt';
  const isMap = showStoresAs === 'MAP';
  // The referral appears on the map only, and gives way to the check-in explanation, the notice
  // that there are no tasks and the ranking.
  const canShowReferral = isMap && !showModalCheckinInfo && !isEmpty && !ranking;
  // The list shows loading in its own pull-down control, so `stores.isLoading` counts here for the
  // map alone. Locating the worker and opening a store count for both.
  const isBusy = (isMap && stores.isLoading) || position.isLocating || selection.isOpening;
  // After a login, this screen opens before the profile has loaded. The container shows the error if
  // that fails.
  if (!isReady) return <Container navigation={navigation} style={styles.blank} />;

  // The map is mounted only while the screen has focus, whereas the list stays. On return a new
  // map starts from `stores.region`, which comes from the hook and so does not depend on the map
  // that was removed.
  return (
    <Container
      backgroundImage={image.bg.Logo}
      navigation={navigation}
      // An inset that comes and goes with the tab bar would resize the map and move its region.
      isEdgeToEdge={userTypeId !== UserTypeId.TRAINEE}
      style={styles.screen}
    >
      {(requireCheckin || supportOrdersHandler) && !showRequestLocationPermission ? (
        <CheckinStateIcon onPress={() => setShowModalCheckinInfo(true)} />
      ) : null}

      <View style={styles.stores}>
        {showRequestLocationPermission ? (
          <LocationRequest
            isFullScreen
            askForPermissionsHandler={() => void position.requestPermissions()}
            dismissAction={position.dismissRequest}
          />
        ) : (
          <>
            <View style={[styles.notes, isMap && styles.overMap]}>
              {cluster ? (
                <ClusterBanner
                  cluster={cluster}
                  onPress={() => selection.openClusterCheckin(cluster)}
                />
              ) : null}
              {offer && canShowReferral ? (
                <ReferralInAppMessage {...offer} {...referral} currencySymbol={currencySymbol} />
              ) : null}
              {isEmpty ? <NoTasksFound text={strings.noTasksMessage} /> : null}
              {isBusy ? (
                <View style={styles.spinner}>
                  <Spinner />
                </View>
              ) : null}
            </View>
            {isMap && isFocused ? (
              <Map
                items={stores.stores}
                region={stores.region}
                showLocationButton={position.access === 'granted'}
                getCurrentLocation={position.getCurrentPosition}
                onRegionChangeComplete={stores.onRegionChangeComplete}
                onStoreSelection={selection.trackStoreSelection}
                currencySymbol={currencySymbol}
              />
            ) : null}
            {isMap ? null : (
              <StoresList
                stores={stores.stores}
                isLoading={stores.isLoading}
                retrieveStores={stores.retrieveStores}
                onStoreSelection={selection.trackStoreSelection}
                currencySymbol={currencySymbol}
              />
            )}
          </>
        )}
      </View>

      {showModalCheckinInfo ? (
        <ModalCheckinInfo
          message={strings.select_a_store_on_the_map}
          onClose={() => setShowModalCheckinInfo(false)}
        >
          <Icon name={icons.alertCircle} size={45} color={color.warning.x700} />
        </ModalCheckinInfo>
      ) : null}
      {ranking ? (
        <RewardsModal
          rewardLevel={ranking.rankTitle}
          status={ranking.levelStatus}
          limitOfBookings={ranking.limitOfBookings}
          handleCloseButton={hideRanking}
          handleTextButton={openReservationInfo}
        />
      ) : null}
    </Container>
  );
}

/**
 * `overMap` takes the notices out of the layout, so one that comes or goes does not resize the
 * map; above the list they stay in the flow and push it down. `zIndex` keeps them in front of the
 * map, which comes later in the tree. `box-none` passes touches beside a notice on to the map
 * while its buttons still work, and the spinner takes no touches at all.
 */
const styles = StyleSheet.create({
  blank: { backgroundColor: 'transparent' },
  screen: { flex: 1, paddingTop: headerHeight },
  stores: { flex: 1 },
  notes: { zIndex: 1, pointerEvents: 'box-none' },
  overMap: { position: 'absolute', top: 0, left: 0, right: 0 },
  spinner: {
    width: 50,
    height: 50,
    margin: 12,
    borderRadius: 8,
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.neutral.x100,
    pointerEvents: 'none',
  },
});
