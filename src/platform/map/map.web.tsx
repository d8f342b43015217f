import { createContext, useContext, useEffect, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { onDemand } from '@/lib/onDemand';
import { useLatest } from '@/lib/useLatest';
import { type MapCanvas } from '@/platform/map/leaflet/canvas.web';
import {
  type MapMarker as MapMarkerType,
  type MapView as MapViewType,
  type PreloadMap,
} from './map.types';

/** The map that its markers stand on. */
export const CanvasContext = createContext<MapCanvas | null>(null);

/** The library is only for those who look at a map. */
const LeafletMap = onDemand(
  () => import('@/platform/map/leaflet/LeafletMap.web').then((m) => m.LeafletMap),
  () => <ActivityIndicator color="#9d9fa8" style={{ flex: 1 }} />,
);

export const preloadMap: PreloadMap = LeafletMap.preload;

export const MapView: MapViewType = (props) => (
  // In a box of its own the map's layers cannot cover the rest of the screen.
  <View style={[{ overflow: 'hidden', zIndex: 0, backgroundColor: '#f0f0f2' }, props.style]}>
    <LeafletMap {...props} />
  </View>
);

export const MapMarker: MapMarkerType = ({ at, anchor = 'bottom', onPress, label, children }) => {
  const canvas = useContext(CanvasContext);
  const box = useRef<HTMLDivElement>(null);
  const press = useLatest(onPress);
  const isPressable = !!onPress;
  const { latitude, longitude } = at;

  useEffect(() => {
    if (!canvas || !box.current) return;
    return canvas.place(box.current, {
      at: { latitude, longitude },
      anchor,
      onPress: isPressable ? () => press.current?.() : null,
    });
  }, [canvas, latitude, longitude, anchor, isPressable, press]);

  return (
    <div ref={box} className="leaflet-marker-icon" aria-label={label}>
      {children}
    </div>
  );
};
