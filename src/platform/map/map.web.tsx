/*
 * Implements the map components for the browser on top of a Leaflet canvas that is loaded on
 * demand. Markers and lines take that canvas from context and leave the map untouched while it is
 * null. React renders a marker's element and an effect pins it to its coordinate, whereas a line
 * renders nothing and exists only on the canvas.
 */
import { createContext, useContext, useEffect, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { onDemand } from '@/lib/onDemand';
import { useLatest } from '@/lib/useLatest';
import { type MapCanvas } from '@/platform/map/leaflet/canvas.web';
import {
  type MapLine as MapLineType,
  type MapMarker as MapMarkerType,
  type MapView as MapViewType,
  type PreloadMap,
} from './map.types';

/** Gives markers access to their map. */
export const CanvasContext = createContext<MapCanvas | null>(null);

/** Lazy, to keep Leaflet out of the main bundle. */
const LeafletMap = onDemand(
  () => import('@/platform/map/leaflet/LeafletMap.web').then((m) => m.LeafletMap),
  () => <ActivityIndicator aria-hidden color="#9d9fa8" style={{ flex: 1 }} />,
);

export const preloadMap: PreloadMap = LeafletMap.preload;

export const MapView: MapViewType = (props) => (
  // Its own stacking context stops Leaflet's panes from covering the rest of the screen.
  <View style={[{ overflow: 'hidden', zIndex: 0, backgroundColor: '#f0f0f2' }, props.style]}>
    <LeafletMap {...props} />
  </View>
);

export const MapMarker: MapMarkerType = (props) => {
  const { at, anchor = 'bottom', onPress, onDragEnd, title, label = title, children } = props;
  const canvas = useContext(CanvasContext);
  const element = useRef<HTMLDivElement>(null);
  const latest = useLatest(props);
  const isPressable = !!onPress;
  const isDraggable = !!onDragEnd;
  // Split into numbers, so that a new `at` object with equal values does not rerun the effect.
  const { latitude, longitude } = at;

  // Handlers are looked up in `latest` when an event arrives, so new closures do not remove and
  // place the marker again. Only gaining or losing a handler does, because that changes the
  // marker's options.
  useEffect(() => {
    if (!canvas || !element.current) return;
    return canvas.place(element.current, {
      at: { latitude, longitude },
      anchor,
      onPress: isPressable ? () => latest.current.onPress?.() : null,
      onDragEnd: isDraggable ? (point) => latest.current.onDragEnd?.(point) : null,
    });
  }, [canvas, latitude, longitude, anchor, isPressable, isDraggable, latest]);

  return (
    <div
      ref={element}
      className="leaflet-marker-icon"
      role={isPressable ? 'button' : label && 'img'}
      aria-label={label}
      title={title}
    >
      {children}
    </div>
  );
};

export const MapLine: MapLineType = ({ points, color, width }) => {
  const canvas = useContext(CanvasContext);
  // `drawLine` returns the function that removes the line, and React runs it before each redraw
  // and on unmount.
  useEffect(() => canvas?.drawLine({ points, color, width }), [canvas, points, color, width]);
  return null;
};
