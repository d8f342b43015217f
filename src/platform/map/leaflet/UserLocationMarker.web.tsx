/*
 * Marks the user's position on the browser map with a dot that follows position updates while
 * mounted and is absent before the first one.
 */
import { useEffect, useState } from 'react';
import { watchedPosition } from '@/platform/location/watchedPosition';
import { MapMarker } from '@/platform/map/map';
import { type MapPoint } from '@/platform/map/map.types';

export function UserLocationMarker() {
  const [at, setAt] = useState<MapPoint>();
  useEffect(
    () =>
      watchedPosition.follow(({ coords: { latitude, longitude } }) =>
        setAt({ latitude, longitude }),
      ),
    [],
  );
  if (!at) return null;
  return (
    <MapMarker at={at} anchor="center" renderKey="">
      <div style={dot} />
    </MapMarker>
  );
}

/**
 * The halo is a shadow, which takes no layout space, so centring the marker still uses the dot
 * alone.
 */
const dot = {
  width: 16,
  height: 16,
  borderRadius: 11,
  border: '3px solid #ffffff',
  background: '#1a73e8',
  boxShadow: '0 0 0 10px rgba(26, 115, 232, 0.2), 0 1px 5px rgba(0, 0, 0, 0.5)',
};
