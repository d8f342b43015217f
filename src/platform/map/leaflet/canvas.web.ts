import {
  divIcon,
  DomEvent,
  type LatLng,
  type LatLngBoundsExpression,
  map as createMap,
  marker,
  polyline,
  tileLayer,
} from 'leaflet';
import {
  type EdgePadding,
  type MapLineProps,
  type MapPoint,
  type MapRegion,
} from '@/platform/map/map.types';
import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { settings } from '@/platform/settings';

const tiles = absoluteUrl(settings.addresses.MAP_TILES);

type Options = {
  region: MapRegion;
  minZoom?: number;
  maxZoom?: number;
  onPress: (point: MapPoint) => void;
  onRegionChange: (region: MapRegion) => void;
};

type MarkerOptions = {
  at: MapPoint;
  anchor: 'bottom' | 'center';
  onPress: (() => void) | null;
  onDragEnd: ((point: MapPoint) => void) | null;
};

export type MapCanvas = ReturnType<typeof createCanvas>;

const boundsOf = (region: MapRegion): LatLngBoundsExpression => {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  return [
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  ];
};

const pointOf = ({ lat, lng }: LatLng): MapPoint => ({ latitude: lat, longitude: lng });

const pairsOf = (points: readonly MapPoint[]) =>
  points.map(({ latitude, longitude }): [number, number] => [latitude, longitude]);

/** Margins may take up this share of the map; if they leave no room, Leaflet zooms all the way in. */
const MAX_MARGIN_SHARE = 0.7;

/** Creates a Leaflet map in `element`. */
export function createCanvas(element: HTMLElement, options: Options) {
  const { region, minZoom, maxZoom = 19, onRegionChange } = options;
  const map = createMap(element, {
    // Leaflet needs an initial view before it can fit bounds.
    center: [region.latitude, region.longitude],
    zoom: 14,
    attributionControl: false,
    zoomControl: false,
    minZoom,
    maxZoom,
    // Allows fractional zoom, so a pinch does not snap.
    zoomSnap: 0,
    bounceAtZoomLimits: false,
    fadeAnimation: false,
  });
  /** Leaflet also fires "moveend" for our own moves. These skip the next event, or all of them. */
  let isProgrammaticMove = false;
  let isMuted = false;
  const withoutEvents = (action: () => void) => {
    isMuted = true;
    action();
    isMuted = false;
  };

  const regionInView = (): MapRegion => {
    const bounds = map.getBounds();
    return {
      latitude: (bounds.getNorth() + bounds.getSouth()) / 2,
      longitude: (bounds.getEast() + bounds.getWest()) / 2,
      latitudeDelta: bounds.getNorth() - bounds.getSouth(),
      longitudeDelta: bounds.getEast() - bounds.getWest(),
    };
  };

  const show = (next: MapRegion, isImmediate = false) => {
    // Stopping an animation fires "moveend", which must not count as the end of the new move.
    withoutEvents(() => map.stop());
    isProgrammaticMove = true;
    map.fitBounds(boundsOf(next), isImmediate ? { animate: false } : {});
  };

  map.on('moveend', () => {
    if (isMuted) return;
    if (!isProgrammaticMove) onRegionChange(regionInView());
    isProgrammaticMove = false;
  });
  map.on('click', ({ latlng }) => options.onPress(pointOf(latlng)));
  show(region, true);
  tileLayer(tiles, { updateWhenIdle: false, updateWhenZooming: false, keepBuffer: 3 }).addTo(map);

  const resizeObserver = new ResizeObserver(() =>
    withoutEvents(() => map.invalidateSize({ animate: false })),
  );
  resizeObserver.observe(element);

  return {
    show: (next: MapRegion) => show(next),
    fitTo(points: readonly MapPoint[], { top, right, bottom, left }: EdgePadding) {
      isProgrammaticMove = false;
      const size = map.getSize();
      const x = Math.min(1, (size.x * MAX_MARGIN_SHARE) / (left + right || 1));
      const y = Math.min(1, (size.y * MAX_MARGIN_SHARE) / (top + bottom || 1));
      map.fitBounds(pairsOf(points), {
        paddingTopLeft: [left * x, top * y],
        paddingBottomRight: [right * x, bottom * y],
      });
    },
    panTo: ({ latitude, longitude }: MapPoint) => void map.panTo([latitude, longitude]),
    /** Returns a function that removes the line. */
    drawLine({ points, color, width }: MapLineProps) {
      const line = polyline(pairsOf(points), { color, weight: width, interactive: false });
      line.addTo(map);
      return () => void line.remove();
    },
    /** The pane that marker elements are rendered into. */
    layer: map.getPane('markerPane'),
    /** Pins an element of that pane to a coordinate. Returns a function that removes it. */
    place(element: HTMLElement, { at, anchor, onPress, onDragEnd }: MarkerOptions) {
      // Uses `translate`, because Leaflet positions the element with `transform`.
      element.style.translate = anchor === 'center' ? '-50% -50%' : '-50% -100%';
      const interactive = onPress !== null || onDragEnd !== null;
      const leafletMarker = marker([at.latitude, at.longitude], {
        icon: Object.assign(divIcon(), { createIcon: () => element }),
        interactive,
        keyboard: onPress !== null,
        draggable: onDragEnd !== null,
        autoPanOnFocus: false,
        // Keeps pressable markers on top.
        zIndexOffset: interactive ? 0 : -10_000,
      }).addTo(map);
      const onKey = (event: Event) => {
        if ((event as KeyboardEvent).key === 'Enter') onPress?.();
      };
      if (onPress) leafletMarker.on('click', onPress);
      leafletMarker.on('dragend', () => onDragEnd?.(pointOf(leafletMarker.getLatLng())));
      DomEvent.on(element, 'keydown', onKey);
      return () => {
        DomEvent.off(element, 'keydown', onKey);
        leafletMarker.remove();
      };
    },
    remove() {
      resizeObserver.disconnect();
      // Leaflet would otherwise finish a running zoom animation on the removed map and throw.
      Object.assign(map, { _animatingZoom: false });
      // After a window resize, "moveend" comes from a timer that `remove` does not cancel.
      map.off('moveend');
      map.remove();
    },
  };
}
