import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import Native, { type Details, Marker, PROVIDER_GOOGLE } from 'react-native-maps';
import {
  type MapMarker as MapMarkerType,
  type MapRegion,
  type MapView as MapViewType,
  type PreloadMap,
} from './map.types';
import { mapStyle } from './mapStyle';

/** It comes with the app. */
export const preloadMap: PreloadMap = () => {};

const grey = '#9d9fa8';

export const MapView: MapViewType = (props) => {
  const { region } = props;
  const map = useRef<Native>(null);
  const known = useRef(region);
  /** The map also reports where it was sent, the first region included. */
  const isSent = useRef(true);

  useEffect(() => {
    if (region === known.current) return;
    known.current = region;
    isSent.current = true;
    map.current?.animateToRegion(region);
  }, [region]);

  useImperativeHandle(props.ref, () => ({
    fitTo: (points, edgePadding) => {
      isSent.current = false;
      map.current?.fitToCoordinates([...points], { edgePadding, animated: true });
    },
  }));

  const onRegionChangeComplete = (reported: MapRegion, { isGesture }: Details) => {
    const isExpected = isSent.current && !isGesture;
    isSent.current = false;
    if (isExpected) return;
    known.current = reported;
    props.onRegionChange?.(reported);
  };

  return (
    <Native
      ref={map}
      provider={PROVIDER_GOOGLE}
      customMapStyle={mapStyle}
      // Until the map is ready this is all that it obeys, and afterwards it ignores it.
      initialRegion={region}
      onRegionChangeComplete={onRegionChangeComplete}
      minZoomLevel={props.minZoom}
      showsUserLocation={props.showsUserLocation}
      showsMyLocationButton={false}
      showsPointsOfInterests={false}
      showsTraffic={false}
      showsBuildings={false}
      showsIndoors={false}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      // A thumb that zooms turns and tilts the map as well, and few find the way back.
      rotateEnabled={false}
      pitchEnabled={false}
      loadingEnabled
      loadingIndicatorColor={grey}
      style={props.style}
      testID={props.testID}
    >
      {props.children}
    </Native>
  );
};

/** The system needs a moment to lay a marker out before its picture is taken. */
const DRAWING_MS = 500;

export const MapMarker: MapMarkerType = ({ at, anchor, onPress, label, renderKey, children }) => {
  const [pictured, setPictured] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setPictured(renderKey), DRAWING_MS);
    return () => clearTimeout(timer);
  }, [renderKey]);

  return (
    <Marker
      coordinate={at}
      anchor={{ x: 0.5, y: anchor === 'center' ? 0.5 : 1 }}
      onPress={onPress}
      tappable={!!onPress}
      accessibilityLabel={label}
      tracksViewChanges={pictured !== renderKey}
    >
      {children}
    </Marker>
  );
};
