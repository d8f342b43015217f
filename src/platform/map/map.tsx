import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform } from 'react-native';
import NativeMapView, {
  type Details,
  type MapMarker as NativeMarker,
  type MapPressEvent,
  Marker,
  Polyline,
  PROVIDER_GOOGLE,
} from 'react-native-maps';
import {
  type MapLine as MapLineType,
  type MapMarker as MapMarkerType,
  type MapRegion,
  type MapView as MapViewType,
  type PreloadMap,
} from './map.types';
import { mapStyle } from './mapStyle';

/** Nothing to load: the native map is part of the binary. */
export const preloadMap: PreloadMap = () => {};

const grey = '#9d9fa8';

/** The widest range that react-native-maps accepts. */
const ZOOM_LIMITS = { min: 0, max: 20 };

export const MapView: MapViewType = (props) => {
  const { region } = props;
  const map = useRef<NativeMapView>(null);
  const lastRegion = useRef(region);
  /** The map also reports programmatic moves, including the initial region. */
  const isProgrammaticMove = useRef(true);

  useEffect(() => {
    if (region === lastRegion.current) return;
    lastRegion.current = region;
    isProgrammaticMove.current = true;
    map.current?.animateToRegion(region);
  }, [region]);

  useImperativeHandle(props.ref, () => ({
    fitTo: (points, edgePadding) => {
      isProgrammaticMove.current = false;
      map.current?.fitToCoordinates([...points], { edgePadding, animated: true });
    },
  }));

  const onRegionChangeComplete = (reported: MapRegion, { isGesture }: Details) => {
    const isExpected = isProgrammaticMove.current && !isGesture;
    isProgrammaticMove.current = false;
    if (isExpected) return;
    lastRegion.current = reported;
    props.onRegionChange?.(reported);
  };

  return (
    <NativeMapView
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={mapStyle}
      // Until the map is ready it ignores `animateToRegion`; afterwards it ignores this prop.
      initialRegion={region}
      onRegionChangeComplete={onRegionChangeComplete}
      onMapReady={props.onReady}
      onPress={({ nativeEvent }: MapPressEvent) => {
        if (nativeEvent.action !== 'marker-press') props.onPress?.(nativeEvent.coordinate);
      }}
      // On iOS, react-native-maps reads a missing limit as 0, and Google's SDK throws if the maximum
      // is below the minimum.
      minZoomLevel={props.minZoom ?? ZOOM_LIMITS.min}
      maxZoomLevel={props.maxZoom ?? ZOOM_LIMITS.max}
      showsUserLocation={props.showsUserLocation}
      showsMyLocationButton={!!props.locateButton}
      showsPointsOfInterests={false}
      showsTraffic={false}
      showsBuildings={false}
      showsIndoors={false}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      // Pinching easily rotates or tilts the map by accident, and few users know how to undo that.
      rotateEnabled={false}
      pitchEnabled={false}
      loadingEnabled
      loadingIndicatorColor={grey}
      style={props.style}
      testID={props.testID}
    >
      {props.children}
    </NativeMapView>
  );
};

let mountedCount = 0;

/**
 * On Android, a marker that changes places with a sibling is removed from the map and drawn anew, and
 * if another screen covers the map, it can never be removed again. Fabric mounts siblings in the order
 * of their `zIndex`, so a rising one keeps them in place.
 */
function useMountOrder() {
  const [order] = useState(() => (mountedCount += 1));
  return Platform.OS === 'android' ? order : undefined;
}

/** Time for a marker to be laid out before its snapshot is frozen. */
const SNAPSHOT_DELAY_MS = 500;

export const MapMarker: MapMarkerType = (props) => {
  const { at, anchor, onPress, onDragEnd, title, label = title, renderKey, children } = props;
  const marker = useRef<NativeMarker>(null);
  const [snapshotKey, setSnapshotKey] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => {
      setSnapshotKey(renderKey);
      // Android stops tracking early, and misses any later change before `tracksViewChanges` is off.
      marker.current?.redraw();
    }, SNAPSHOT_DELAY_MS);
    return () => clearTimeout(timer);
  }, [renderKey]);

  return (
    <Marker
      ref={marker}
      // Android tracks the children only for a moment after one of the marker's own props changed.
      identifier={renderKey}
      coordinate={at}
      anchor={{ x: 0.5, y: anchor === 'center' ? 0.5 : 1 }}
      onPress={onPress}
      tappable={!!(onPress ?? onDragEnd ?? title)}
      draggable={!!onDragEnd}
      onDragEnd={({ nativeEvent }) => onDragEnd?.(nativeEvent.coordinate)}
      title={title}
      accessibilityLabel={label}
      tracksViewChanges={snapshotKey !== renderKey}
      zIndex={useMountOrder()}
    >
      {children}
    </Marker>
  );
};

export const MapLine: MapLineType = ({ points, color, width }) => (
  <Polyline
    coordinates={[...points]}
    strokeColor={color}
    strokeWidth={width}
    zIndex={useMountOrder()}
  />
);
