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
  /** Called once, when `fitTo` starts to have an effect. */
  onReady?: () => void;
  /** A tap on the map itself, not on a marker. */
  onPress?: (point: MapPoint) => void;
  showsUserLocation?: boolean;
  /**
   * Shows a button that centres the map on the user. Needs `showsUserLocation`. On phones the native
   * map chooses its corner; in the browser it is on the right, at the bottom by default.
   */
  locateButton?: { label: string; edge?: 'top' | 'bottom' };
  minZoom?: number;
  maxZoom?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  testID?: string;
};

export type MapMarkerProps = {
  at: MapPoint;
  /** Which part of the marker sits on the coordinate. */
  anchor?: 'bottom' | 'center';
  onPress?: () => void;
  /** Makes the marker draggable; on phones after a long press. */
  onDragEnd?: (point: MapPoint) => void;
  /** Shown in a callout on phones, and as a tooltip in the browser. */
  title?: string;
  /** Accessibility label; `title` by default. */
  label?: string;
  /**
   * Must change whenever the marker's appearance does. Native maps show a snapshot of the marker,
   * because rendering it live makes them stutter, and retake it when this changes.
   */
  renderKey: string;
  /** Images in it must be a `MarkerImage`. */
  children: ReactNode;
};

/** Keep `points` referentially stable: the line is redrawn whenever it changes. */
export type MapLineProps = { points: readonly MapPoint[]; color: string; width: number };

export type MapLine = (props: MapLineProps) => ReactElement | null;
export type MapView = (props: MapProps) => ReactElement;
export type MapMarker = (props: MapMarkerProps) => ReactElement | null;
/** Loads the map's bundle ahead of a screen that will show one. */
export type PreloadMap = () => void;
