import { type ReactElement, type ReactNode, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };

/** The middle and the span of what a map shows, in degrees. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

/** Points of the screen that stay free on each side. */
export type EdgePadding = { top: number; right: number; bottom: number; left: number };

export type MapHandle = {
  /** Moves until all of the points are in view. */
  fitTo: (points: readonly MapPoint[], margins: EdgePadding) => void;
};

export type MapProps = {
  ref?: Ref<MapHandle>;
  /**
   * Where the map goes, now and whenever another region is given. One that the map reported itself
   * moves nothing: set on it again, it would come out a little different each time.
   */
  region: MapRegion;
  /** The map has come to rest, and not where `region` sent it. */
  onRegionChange?: (region: MapRegion) => void;
  showsUserLocation?: boolean;
  /** It cannot be zoomed out any further. */
  minZoom?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

export type MapMarkerProps = {
  at: MapPoint;
  /** Which part of the drawing lies on the point. */
  anchor?: 'bottom' | 'center';
  onPress?: () => void;
  /** Named to those who cannot see the marker. */
  label?: string;
  /**
   * Another text for every other renderKey. A phone takes a picture of the marker, since drawing it all
   * the time would make the map stutter, and takes a new one when this changes.
   */
  renderKey: string;
  children: ReactNode;
};

export type MapView = (props: MapProps) => ReactElement;
export type MapMarker = (props: MapMarkerProps) => ReactElement | null;
/** Loads what a map needs, for a screen that will show one in a moment. */
export type PreloadMap = () => void;
