/*
 * Tests what the phone map passes to react-native-maps, with the library replaced by plain host
 * elements whose props can be read from the rendered tree. Covered are the zoom limits, the mount
 * order on Android and the moment a marker's snapshot is frozen.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createElement, type Ref, useImperativeHandle } from 'react';
import { Platform } from 'react-native';
import { MapLine, MapMarker, MapView } from './map';

const mockRedraw = jest.fn();
/**
 * Exposes `redraw` through the ref, because `MapMarker` calls it there when its timer fires.
 */
function MockMarker({ ref, ...props }: { ref: Ref<unknown> }) {
  useImperativeHandle(ref, () => ({ redraw: mockRedraw }));
  return createElement('Marker', props);
}
// Jest hoists this call above the imports, and accepts `MockMarker` inside the factory because the
// name begins with "mock", in any letter case.
jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: 'MapView',
  Marker: (props: Parameters<typeof MockMarker>[0]) => MockMarker(props),
  Polyline: 'Polyline',
}));

type Feature = { props: { accessibilityLabel?: string; zIndex?: number } };

const region = { latitude: 19.4, longitude: -99.1, latitudeDelta: 0.1, longitudeDelta: 0.1 };
const nativeMap = () => screen.toJSON() as unknown as { props: object; children: Feature[] | null };

// Google's iOS SDK throws if the maximum is lower, and a missing limit reaches it as 0.
test.each([{}, { minZoom: 11 }, { maxZoom: 17 }])(
  'the native map gets both limits: %j',
  (limits) => {
    render(<MapView region={region} {...limits} />);
    expect(nativeMap().props).toMatchObject({
      minZoomLevel: limits.minZoom ?? 0,
      maxZoomLevel: limits.maxZoom ?? 20,
    });
  },
);

/** Fabric mounts siblings by their `zIndex`. */
const mountedFeatures = () =>
  [...(nativeMap().children ?? [])]
    .sort((a, b) => (a.props.zIndex ?? 0) - (b.props.zIndex ?? 0))
    .map(({ props }) => props.accessibilityLabel ?? 'line');

test('on Android, markers and lines are only ever added after the others', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const show = (...features: string[]) => (
    <MapView region={region}>
      {features.map((name) =>
        name === 'line' ? (
          <MapLine key={name} points={[]} color="" width={1} />
        ) : (
          <MapMarker key={name} at={region} label={name} renderKey="">
            {null}
          </MapMarker>
        ),
      )}
    </MapView>
  );
  // Each mount takes the next number of a shared counter, so a, b and c get 1, 2 and 3.
  render(show('a', 'b', 'c'));
  expect(mountedFeatures()).toEqual(['a', 'b', 'c']);
  // The kept a and c hold on to 1 and 3, while d and the line get 4 and 5, whatever their position
  // in the JSX.
  screen.rerender(show('c', 'd', 'line', 'a'));
  expect(mountedFeatures()).toEqual(['a', 'c', 'd', 'line']);
  // Having been unmounted, b returns with 6 instead of its former 2 and therefore comes last.
  screen.rerender(show('b', 'a', 'd', 'c'));
  expect(mountedFeatures()).toEqual(['a', 'c', 'd', 'b']);
});

// Android stops tracking a marker's children by itself, and does not tell when.
test('a marker is redrawn at each change, and once more when it is frozen', () => {
  jest.useFakeTimers();
  const show = (renderKey: string) => (
    <MapMarker at={region} renderKey={renderKey}>
      {null}
    </MapMarker>
  );
  const marker = () => screen.toJSON() as unknown as Feature;
  render(show('plain'));
  // Stops short of the 500 ms delay, so the new key must cancel the pending timer and start a full
  // one.
  act(() => jest.advanceTimersByTime(300));
  screen.rerender(show('with logo'));
  expect(marker().props).toMatchObject({ identifier: 'with logo', tracksViewChanges: true });
  expect(mockRedraw).not.toHaveBeenCalled();
  // Now 800 ms in total. Had the first timer survived, it would have fired at 500 ms and made this
  // two redraws.
  act(() => jest.advanceTimersByTime(500));
  expect(marker().props).toMatchObject({ tracksViewChanges: false });
  expect(mockRedraw).toHaveBeenCalledTimes(1);
});
