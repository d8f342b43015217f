/*
 * Draws the leg on a map and keeps both its ends in view. The region is chosen once, on mount;
 * after the map reports that it is ready, an effect fits the view to origin and destination and
 * does so again when either changes. Markers come from the orders and their records, and the route
 * is drawn once both ends are known.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type Coordinates } from '@/model/wire';
import { MapMarker, MapView } from '@/platform/map/map';
import { type MapHandle } from '@/platform/map/map.types';
import { type Records } from '@/services/batch/workingOrders';
import { orderFlowStyles } from '@/theme/orderFlowStyles';
import { getDelta, k } from '@/utils';
import { getCustomerInfoAddress, stopNumberOf } from '../shared/orderRules';
import { RouteDirections } from '../shared/RouteDirections';
import { StoreMarker } from '../shared/StoreMarker';
import { endsOf, type Leg } from './mapRules';
import { StopNumber } from './StopNumber';

const MIN_ZOOM = 10;
/**
 * Width of the first view around a single point, used until both ends are known and can be fitted.
 */
const INITIAL_SPAN_METRES = 3000;

type Props = {
  leg: Leg;
  records: Records;
  position: Coordinates | undefined;
  onPressMarker: () => void;
};

/** The stops, the store and the route of the current leg. */
export function LegMap({ leg, records, position, onPressMarker }: Props) {
  const { mode, order, batch } = leg;
  // Either end can be undefined, for instance while no position is known, so the fitting and the
  // route both check for the two of them.
  const { origin, destination } = endsOf(leg, records, position);
  const map = useRef<MapHandle>(null);
  // Set by the map's onReady. Without it the effect could ask for a fit before the map can carry
  // it out.
  const [isReady, setReady] = useState(false);
  // The initialiser runs on the first render only, so later changes of leg or position move the
  // view through fitAllMarkers and not through the region. The destination is preferred, then the
  // origin, then the default location.
  const [region] = useState(() => {
    const { latitude, longitude } = destination ?? origin ?? k.defaultLocation;
    return getDelta(latitude, longitude, INITIAL_SPAN_METRES);
  });

  const { fitAllMarkers } = useStable({
    fitAllMarkers() {
      // Fitting a single point would zoom all the way in.
      if (origin && destination) {
        map.current?.fitTo([destination, origin], orderFlowStyles.edgePadding);
      }
    },
  });
  // Compares the ends by value: new objects with equal coordinates give the same key, so a plain
  // render does not undo the worker's own panning. An undefined end becomes null in the string, so
  // finding it changes the key.
  const endsKey = JSON.stringify([origin, destination]);
  useEffect(() => {
    if (isReady) fitAllMarkers();
  }, [isReady, endsKey, fitAllMarkers]);

  // With a batch of three, a drop-off leg marks all three stops, while a return marks just the
  // current order. On the way to the store no stop is marked, and StoreMarker is drawn in every
  // mode.
  const stops = mode === 'toStore' ? [] : mode === 'dropOff' && batch.length > 1 ? batch : [order];
  return (
    <MapView
      ref={map}
      region={region}
      minZoom={MIN_ZOOM}
      showsUserLocation
      locateButton={{ label: strings.your_location, edge: 'top' }}
      onReady={() => setReady(true)}
      style={StyleSheet.absoluteFill}
    >
      {stops.map((stop) => (
        <StopMarker
          key={stop.id}
          at={getCustomerInfoAddress(stop, records[stop.id]).dropOffLocation}
          number={stopNumberOf(records[stop.id])}
          title={stop.pickingAndDelivery?.customerInfo?.name ?? undefined}
          onPress={onPressMarker}
        />
      ))}
      <StoreMarker quest={order} onPress={onPressMarker} />
      {origin && destination ? <RouteDirections origin={origin} destination={destination} /> : null}
    </MapView>
  );
}

type MarkerProps = { at?: Coordinates; number: number; title?: string; onPress: () => void };

/**
 * memo compares props by identity, so it saves a redraw only if the coordinates and onPress keep
 * theirs between renders. The title and onPress reach MapMarker through the spread.
 */
const StopMarker = memo(function StopMarker({ at, number, ...props }: MarkerProps) {
  // An order without coordinates has no place on the map, so its marker is left out while the
  // other stops stay.
  if (!at) return null;
  return (
    <MapMarker
      at={at}
      anchor="center"
      label={`${number} ${props.title ?? ''}`}
      renderKey={String(number)}
      {...props}
    >
      <StopNumber number={number} />
    </MapMarker>
  );
});
