import {
  divIcon,
  DomEvent,
  type LatLngBoundsExpression,
  map as createMap,
  marker,
  tileLayer,
} from 'leaflet';
import { type EdgePadding, type MapPoint, type MapRegion } from '@/platform/map/map.types';
import { absoluteUrl } from '@/platform/network/absoluteUrl';
import { settings } from '@/platform/settings';

const tiles = absoluteUrl(settings.addresses.MAP_TILES);

type Options = {
  region: MapRegion;
  minZoom?: number;
  onRegionChange: (region: MapRegion) => void;
};

type MarkerOptions = {
  at: MapPoint;
  anchor: 'bottom' | 'center';
  onPress: (() => void) | null;
};

export type MapCanvas = ReturnType<typeof createCanvas>;

const boundsOf = (region: MapRegion): LatLngBoundsExpression => {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  return [
    [latitude - latitudeDelta / 2, longitude - longitudeDelta / 2],
    [latitude + latitudeDelta / 2, longitude + longitudeDelta / 2],
  ];
};

/** Creates a Leaflet map in `element`. */
export function createCanvas(element: HTMLElement, { region, minZoom, onRegionChange }: Options) {
  const map = createMap(element, {
    // Leaflet needs an initial view before it can fit bounds.
    center: [region.latitude, region.longitude],
    zoom: 14,
    attributionControl: false,
    zoomControl: false,
    minZoom,
    maxZoom: 19,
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
      map.fitBounds(
        points.map(({ latitude, longitude }) => [latitude, longitude]),
        { paddingTopLeft: [left, top], paddingBottomRight: [right, bottom] },
      );
    },
    /** The pane that marker elements are rendered into. */
    layer: map.getPane('markerPane'),
    /** Pins an element of that pane to a coordinate. Returns a function that removes it. */
    place(element: HTMLElement, { at, anchor, onPress }: MarkerOptions) {
      // Uses `translate`, because Leaflet positions the element with `transform`.
      element.style.translate = anchor === 'center' ? '-50% -50%' : '-50% -100%';
      const interactive = onPress !== null;
      const leafletMarker = marker([at.latitude, at.longitude], {
        icon: Object.assign(divIcon(), { createIcon: () => element }),
        interactive,
        keyboard: interactive,
        autoPanOnFocus: false,
        // Keeps pressable markers on top.
        zIndexOffset: interactive ? 0 : -10_000,
      }).addTo(map);
      const onKey = (event: Event) => {
        if ((event as KeyboardEvent).key === 'Enter') onPress?.();
      };
      if (onPress) leafletMarker.on('click', onPress);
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
      map.remove();
    },
  };
}
