/*
 * Shows the user's position on the browser map and offers a button that hands that position to its
 * caller. Both components get it from the same hook, each with its own subscription and state, and
 * render nothing until a first position arrives.
 */
import { useEffect, useState } from 'react';
import { watchedPosition } from '@/platform/location/watchedPosition';
import { MapMarker } from '@/platform/map/map';
import { type MapPoint, type MapProps } from '@/platform/map/map.types';

function useUserLocation() {
  const [at, setAt] = useState<MapPoint>();
  // The empty dependency list subscribes once per mount, and whatever `follow` returns is handed
  // to React as the effect's cleanup.
  useEffect(
    () =>
      watchedPosition.follow(({ coords: { latitude, longitude } }) =>
        setAt({ latitude, longitude }),
      ),
    [],
  );
  return at;
}

export function UserLocationMarker() {
  const at = useUserLocation();
  if (!at) return null;
  return (
    <MapMarker at={at} anchor="center" renderKey="">
      <div style={dot} />
    </MapMarker>
  );
}

type LocateButtonProps = NonNullable<MapProps['locateButton']> & {
  onLocate: (at: MapPoint) => void;
};

/** The browser's counterpart of the native map's "my location" button. */
export function LocateButton({ label, edge = 'bottom', onLocate }: LocateButtonProps) {
  const at = useUserLocation();
  if (!at) return null;
  return (
    <button
      type="button"
      aria-label={label}
      onClick={() => onLocate(at)}
      style={{ ...button, [edge]: 12 }}
    >
      <svg width="24" height="24" fill="none" stroke="#5f6368" strokeWidth="2" aria-hidden>
        <circle cx="12" cy="12" r="7" />
        <circle cx="12" cy="12" r="2.5" fill="#5f6368" />
        <path d="M12 1v4M12 19v4M1 12h4M19 12h4" />
      </svg>
    </button>
  );
}

/**
 * Has no vertical offset of its own: `LocateButton` adds `top: 12` or `bottom: 12`, depending on
 * `edge`.
 */
const button = {
  position: 'absolute',
  right: 12,
  // Above Leaflet's panes.
  zIndex: 1000,
  display: 'grid',
  placeItems: 'center',
  width: 44,
  height: 44,
  padding: 0,
  border: 0,
  borderRadius: 22,
  background: '#ffffff',
  boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  cursor: 'pointer',
} as const;

/**
 * With content-box sizing, 16 plus two borders of 3 makes 22 across, so a radius of 11 gives a
 * circle.
 */
const dot = {
  width: 16,
  height: 16,
  borderRadius: 11,
  border: '3px solid #ffffff',
  background: '#1a73e8',
  boxShadow: '0 0 0 10px rgba(26, 115, 232, 0.2), 0 1px 5px rgba(0, 0, 0, 0.5)',
};
