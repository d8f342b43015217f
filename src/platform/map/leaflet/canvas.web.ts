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

type Place = {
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

/** A map in an element of the page. */
export function createCanvas(element: HTMLElement, { region, minZoom, onRegionChange }: Options) {
  const map = createMap(element, {
    // The library measures a region from where it stands.
    center: [region.latitude, region.longitude],
    zoom: 14,
    attributionControl: false,
    zoomControl: false,
    minZoom,
    maxZoom: 19,
    // Stays where the fingers left it.
    zoomSnap: 0,
    bounceAtZoomLimits: false,
    fadeAnimation: false,
  });
  /** The map also reports the moves that it was told to make: the next one, or all at the moment. */
  let isSent = false;
  let isQuiet = false;
  const quietly = (act: () => void) => {
    isQuiet = true;
    act();
    isQuiet = false;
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

  const show = (next: MapRegion, isAtOnce = false) => {
    // A move that is cut short here must not be taken for the last word.
    quietly(() => map.stop());
    isSent = true;
    map.fitBounds(boundsOf(next), isAtOnce ? { animate: false } : {});
  };

  map.on('moveend', () => {
    if (isQuiet) return;
    if (!isSent) onRegionChange(regionInView());
    isSent = false;
  });
  show(region, true);
  tileLayer(tiles, { updateWhenIdle: false, updateWhenZooming: false, keepBuffer: 3 }).addTo(map);

  const sizes = new ResizeObserver(() => quietly(() => map.invalidateSize({ animate: false })));
  sizes.observe(element);

  return {
    show: (next: MapRegion) => show(next),
    fitTo(points: readonly MapPoint[], { top, right, bottom, left }: EdgePadding) {
      isSent = false;
      map.fitBounds(
        points.map(({ latitude, longitude }) => [latitude, longitude]),
        { paddingTopLeft: [left, top], paddingBottomRight: [right, bottom] },
      );
    },
    /** Where the elements of markers belong. */
    layer: map.getPane('markerPane'),
    /** Keeps an element of that layer on a point of the map. The answer ends it. */
    place(element: HTMLElement, { at, anchor, onPress }: Place) {
      // The library moves the element by its `transform`.
      element.style.translate = anchor === 'center' ? '-50% -50%' : '-50% -100%';
      const interactive = onPress !== null;
      const own = marker([at.latitude, at.longitude], {
        icon: Object.assign(divIcon(), { createIcon: () => element }),
        interactive,
        keyboard: interactive,
        autoPanOnFocus: false,
        // What cannot be pressed lies below what can.
        zIndexOffset: interactive ? 0 : -10_000,
      }).addTo(map);
      const onKey = (event: Event) => {
        if ((event as KeyboardEvent).key === 'Enter') onPress?.();
      };
      if (onPress) own.on('click', onPress);
      DomEvent.on(element, 'keydown', onKey);
      return () => {
        DomEvent.off(element, 'keydown', onKey);
        own.remove();
      };
    },
    remove() {
      sizes.disconnect();
      // The library would still end a zoom that is under way, on a map that is gone.
      Object.assign(map, { _animatingZoom: false });
      map.remove();
    },
  };
}
