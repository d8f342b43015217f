/*
 * Lays out the screen for one leg of the route and connects three hooks that hold its behaviour.
 * useDeliveryMap supplies the leg, the order records and the navigation handlers; the leg and the
 * next params go into useArrival, and the leg alone into useMapTour. The position found by
 * useArrival flows back into the map, and its obstacle decides which dialog appears. The component
 * keeps no state of its own, so a change in behaviour belongs in the hooks or in mapRules.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { TourStep } from '@/app-components/tour/TourStep';
import { Loading } from '@/components/Loading';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { deliveryStyles } from '../shared/deliveryStyles';
import { BottomBar, IconLink } from '../shared/OrderFields';
import { LegAddresses } from './LegAddresses';
import { LegMap } from './LegMap';
import {
  ModalConfirmAddress,
  ModalGFWarningContinue,
  ModalGFWarningFarNavigation,
  ModalGFWarningNotClosed,
  ModalPinRequired,
  ModalStoreDistance,
} from './mapDialogs';
import { hasFullRouteLink, hasStartedLeg } from './mapRules';
import { ModalFastTrack } from './ModalFastTrack';
import { useArrival } from './useArrival';
import { useDeliveryMap } from './useDeliveryMap';
import { useMapTour } from './useMapTour';

/** The map of the current leg (to a drop-off or to the store), with the arrival button. */
export function DeliveryMap(props: ScreenProps<'FormDeliveryMap'>) {
  // LegMap is mounted only while isFocused is true, so it loses its local state when another
  // screen covers this one and works out its region afresh on return.
  const { leg, records, nextParams, isFocused, ...screen } = useDeliveryMap(props);
  // Two waiting states come from here: isBusy puts a spinner in the arrival button, while
  // isLoading covers the screen with the Loading overlay, as isChecking does.
  const arrival = useArrival(props.navigation, leg, nextParams);
  const { steps, isPinNoticeShown, closePinNotice } = useMapTour(leg);
  // Must stay below the hooks, since React needs them to run in the same order on every render.
  // The empty view avoids drawing a finished leg.
  if (leg.isOver) return <View style={deliveryStyles.screen} />;

  // Sets both the label's colour and whether the button can be pressed. Before the leg starts,
  // 'toStore' and 'return' disable the button, while 'dropOff' merely greys the label.
  const hasStarted = hasStartedLeg(leg, records);
  return (
    <View style={deliveryStyles.screen}>
      <View style={styles.map}>
        {isFocused ? (
          <LegMap
            leg={leg}
            records={records}
            position={arrival.position}
            onPressMarker={screen.goToFullRoute}
          />
        ) : null}
      </View>
      <ScrollView style={styles.panel} contentContainerStyle={styles.panelContent}>
        <LegAddresses leg={leg} records={records} />
        {hasFullRouteLink(leg, props.route.params.batchFlow) ? (
          <TourStep
            name="full_route_instructions"
            order={1}
            active={steps.fullRoute}
            title={strings.full_route_instructions}
            text={strings.full_route_instructions_copy}
            style={styles.routeLink}
          >
            <IconLink
              label={strings.see_full_route}
              icon={icons.chevronRight}
              onPress={screen.goToFullRoute}
            />
          </TourStep>
        ) : null}
      </ScrollView>
      <TourStep
        name="tooltip_carta_porte"
        order={2}
        active={steps.cartaPorte}
        target="menu"
        // The document's legal name, the same in every language.
        title="Carta porte"
        text={strings.carta_porte_tooltip}
      />
      <BottomBar>
        <Button
          text={strings.navigate}
          textStyle={deliveryStyles.labelWhite}
          containerStyle={deliveryStyles.button}
          onPress={screen.onPressNavigate}
          testID={testids.delivery.mapNavigate}
        />
        <TourStep
          name="tooltip_geofence"
          order={3}
          active={steps.geofence}
          title={strings.geofence_tooltip_title}
          text={strings.geofence_tooltip_body}
          style={styles.arrival}
        >
          <Button
            text={
              leg.mode === 'toStore' ? strings.arrived_at_the_store : strings.arrived_destination
            }
            textStyle={hasStarted ? deliveryStyles.labelBrand : deliveryStyles.labelDisabled}
            containerStyle={deliveryStyles.buttonNoBorder}
            // On the way to a drop-off, an early press explains what to do first.
            disabled={!hasStarted && leg.mode !== 'dropOff'}
            isLoading={arrival.isBusy}
            indicatorColor={color.brand.primary}
            onPress={arrival.handleAtDropoffButtonPressed}
            testID={testids.delivery.mapArrivedStoreOrDestination}
          />
        </TourStep>
      </BottomBar>

      <ObstacleDialog {...arrival} />
      {screen.isAskingForAddress ? (
        <ModalConfirmAddress onConfirm={screen.onConfirmAddress} />
      ) : null}
      <ModalFastTrack {...arrival.fastTrack} />
      <ModalPinRequired show={isPinNoticeShown} onClose={closePinNotice} />
      {arrival.isLoading || screen.isChecking ? <Loading /> : null}
    </View>
  );
}

/**
 * Takes the whole result of useArrival but reads three members. The obstacle is a single value, so
 * two of these dialogs can't be open together.
 */
function ObstacleDialog(arrival: ReturnType<typeof useArrival>) {
  const { obstacle, dismissObstacle, navigateToGeofenceProblems } = arrival;
  // There is no default case, so a new kind of obstacle needs its own case here before the worker
  // sees anything for it.
  switch (obstacle?.kind) {
    case 'notNavigating':
      return <ModalGFWarningFarNavigation onDismiss={dismissObstacle} />;
    case 'farAway':
      // mayContinue decides whether going on is offered at all, and noPosition tells the dialog
      // that the distance is unknown. Confirming does not report the arrival here: it opens a
      // further screen, with the source saying which dialog led there.
      return (
        <ModalGFWarningContinue
          allowFarFromDestination={obstacle.mayContinue}
          noPosition={obstacle.noPosition}
          onDismiss={dismissObstacle}
          onConfirm={() => navigateToGeofenceProblems('CONTINUE_FAR_FROM_DROP_OFF')}
        />
      );
    case 'leftGeofence':
      // This dialog gets no dismiss handler, unlike the others, so confirming is the one way on
      // that is passed to it.
      return (
        <ModalGFWarningNotClosed
          onConfirm={() => navigateToGeofenceProblems('FORGOT_CLOSE_FAR_FROM_DROPOFF')}
        />
      );
    case 'farFromStore':
      // Being far from the store can only be dismissed. There is no way to continue, so the worker
      // has to press again from nearer.
      return <ModalStoreDistance onDismiss={dismissObstacle} />;
    case undefined:
      return null;
  }
}

/**
 * flexGrow 0 stops the scroll view from claiming free space, which therefore goes to the map. When
 * the addresses need more room, the map shrinks to 140 at the least and the panel scrolls.
 */
const styles = StyleSheet.create({
  map: { flex: 1, minHeight: 140, backgroundColor: color.neutral.x200 },
  panel: { flexGrow: 0, borderTopWidth: 1, borderColor: color.neutral.x300 },
  panelContent: { gap: 4, paddingTop: 16, paddingHorizontal: 16 },
  routeLink: { alignSelf: 'flex-end' },
  arrival: { marginTop: 4 },
});
