import { type ReactElement, type ReactNode, type Ref } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };

/** Centre and span of the visible area, in degrees. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

/** In points. */
export type EdgePadding = { top: number; right: number; bottom: number; left: number };

export type MapHandle = {
  /** Pans and zooms to show all the points. */
  fitTo: (points: readonly MapPoint[], margins: EdgePadding) => void;
};

export type MapProps = {
  ref?: Ref<MapHandle>;
  /**
   * The map moves whenever this changes, unless it is a region that the map itself reported:
   * applying that again would shift it slightly each time.
   */
  region: MapRegion;
  /** Called when a move ends, except for moves caused by `region`. */
  onRegionChange?: (region: MapRegion) => void;
  showsUserLocation?: boolean;
  minZoom?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

export type MapMarkerProps = {
  at: MapPoint;
  /** Which part of the marker sits on the coordinate. */
  anchor?: 'bottom' | 'center';
  onPress?: () => void;
  /** Accessibility label. */
  label?: string;
  /**
   * Must change whenever the marker's appearance does. Native maps show a snapshot of the marker,
   * because rendering it live makes them stutter, and retake it when this changes.
   */
  renderKey: string;
  children: ReactNode;
};

export type MapView = (props: MapProps) => ReactElement;
export type MapMarker = (props: MapMarkerProps) => ReactElement | null;
/** Loads the map's bundle ahead of a screen that will show one. */
export type PreloadMap = () => void;
