import { createContext, lazy, Suspense, useContext, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { ActivityIndicator, View } from 'react-native';
import { type MapCanvas } from './leaflet/canvas.web';
import { type MapMarker as MapMarkerType, type MapView as MapViewType } from './map.types';

/** The map that its markers stand on. */
export const CanvasContext = createContext<MapCanvas | null>(null);

/** The library is only for those who look at a map. */
const LeafletMap = lazy(() => import('./leaflet/LeafletMap.web'));

export const MapView: MapViewType = (props) => (
  // In a box of its own the map's layers cannot cover the rest of the screen.
  <View style={[{ overflow: 'hidden', zIndex: 0, backgroundColor: '#f0f0f2' }, props.style]}>
    <Suspense fallback={<ActivityIndicator color="#9d9fa8" style={{ flex: 1 }} />}>
      <LeafletMap {...props} />
    </Suspense>
  </View>
);

export const MapMarker: MapMarkerType = ({ at, anchor = 'bottom', onPress, label, children }) => {
  const canvas = useContext(CanvasContext);
  const [content] = useState(() => document.createElement('div'));
  const press = useRef(onPress);
  useEffect(() => {
    press.current = onPress;
  });
  const isPressable = !!onPress;
  const { latitude, longitude } = at;

  useEffect(
    () =>
      canvas?.place({
        content,
        at: { latitude, longitude },
        anchor,
        onPress: isPressable ? () => press.current?.() : null,
        label,
      }),
    [canvas, content, latitude, longitude, anchor, isPressable, label],
  );
  return createPortal(children, content);
};
