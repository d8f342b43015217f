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

const shifts = { bottom: 'translate(-50%, -100%)', center: 'translate(-50%, -50%)' };

export const MapMarker: MapMarkerType = ({ at, anchor = 'bottom', onPress, label, children }) => {
  const canvas = useContext(CanvasContext);
  const [element] = useState(() => {
    const box = document.createElement('div');
    Object.assign(box.style, { position: 'absolute', display: 'flex', transform: shifts[anchor] });
    return box;
  });
  const press = useRef(onPress);
  useEffect(() => {
    press.current = onPress;
  });
  const isPressable = !!onPress;
  const { latitude, longitude } = at;

  useEffect(
    () =>
      canvas?.place(
        element,
        { latitude, longitude },
        isPressable ? () => press.current?.() : null,
        label,
      ),
    [canvas, element, latitude, longitude, isPressable, label],
  );
  return createPortal(children, element);
};
