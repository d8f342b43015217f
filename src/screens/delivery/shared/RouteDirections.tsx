/*
 * Fetches a driving route when an endpoint or the key changes and draws it as a line on the map.
 * The answer goes through state to MapLine and through a ref to the caller's callback. A changed
 * input clears the old line first, so no outdated route is shown while the next request runs.
 */
import { useEffect, useState } from 'react';
import { useLatest } from '@/lib/useLatest';
import { useLatestRequest } from '@/lib/useLatestRequest';
import { type Coordinates } from '@/model/wire';
import { MapLine } from '@/platform/map/map';
import { k } from '@/services/config';
import { color } from '@/theme/color';
import { type DrivingRoute, getDirections } from './mapsApi';

type Props = {
  origin: Coordinates;
  destination: Coordinates;
  apikey?: string;
  strokeWidth?: number;
  strokeColor?: string;
  /** Called with each route that is drawn; never if the request fails. */
  onReady?: (route: DrivingRoute) => void;
};

/** The driving route between two points, as a child of `MapView`. Renders nothing without one. */
export function RouteDirections({
  origin: { latitude: fromLatitude, longitude: fromLongitude },
  destination: { latitude: toLatitude, longitude: toLongitude },
  apikey = k.servicesKeys.GOOGLE_MAPS_APIKEY,
  strokeWidth = 3,
  strokeColor = color.informative.x700,
  onReady,
}: Props) {
  const [points, setPoints] = useState<Coordinates[]>();
  const requests = useLatestRequest();
  // The effect depends on this ref, not on the callback, so a parent that passes a new function on
  // each render starts no new request.
  const latestOnReady = useLatest(onReady);

  useEffect(() => {
    const isLatest = requests.begin();
    void getDirections(
      { latitude: fromLatitude, longitude: fromLongitude },
      { latitude: toLatitude, longitude: toLongitude },
      apikey,
    ).then((route) => {
      // Without the isLatest check, a slow answer for earlier endpoints could replace the current
      // line.
      if (!isLatest() || !route) return;
      setPoints(route.coordinates);
      latestOnReady.current?.(route);
    });
    return () => setPoints(undefined);
  }, [fromLatitude, fromLongitude, toLatitude, toLongitude, apikey, requests, latestOnReady]);

  return points ? <MapLine points={points} color={strokeColor} width={strokeWidth} /> : null;
}
