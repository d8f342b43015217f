/*
 * Draws the map with the store's marker and the route from the trainee to the store. The camera
 * starts at the origin, and once the map reports that it is ready, an effect moves it to show both
 * ends.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { type Coordinates } from '@/model/wire';
import { MapView } from '@/platform/map/map';
import { type MapHandle, type MapRegion } from '@/platform/map/map.types';
import { RouteDirections } from '@/screens/delivery/shared/RouteDirections';
import { StoreMarker } from '@/screens/delivery/shared/StoreMarker';
import { color } from '@/theme/color';

const MIN_ZOOM = 10;
/**
 * Space kept free around both ends when the camera is fitted, so that they do not sit at the very
 * edge.
 */
const padding = { top: 120, right: 100, bottom: 80, left: 100 };

type Props = { origin: MapRegion; destination: Coordinates; quest: Quest };

export function RouteToStore({ origin, destination, quest }: Props) {
  const map = useRef<MapHandle>(null);
  const [isReady, setReady] = useState(false);

  // isReady is state rather than a ref, so the change itself reruns this effect; a fit before
  // onReady is skipped. The effect compares origin and destination by identity, so a new object
  // with equal coordinates also fits the camera again.
  useEffect(() => {
    if (isReady) map.current?.fitTo([destination, origin], padding);
  }, [isReady, origin, destination]);

  return (
    <MapView
      ref={map}
      region={origin}
      minZoom={MIN_ZOOM}
      showsUserLocation
      locateButton={{ label: strings.your_location }}
      onReady={() => setReady(true)}
      style={styles.map}
    >
      <StoreMarker quest={quest} />
      <RouteDirections
        origin={origin}
        destination={destination}
        strokeWidth={3}
        strokeColor={color.informative.x700}
      />
    </MapView>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
