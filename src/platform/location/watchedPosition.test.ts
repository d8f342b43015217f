import { watchedPosition } from './watchedPosition.web';

test('restarts the watch for a new subscriber after permission was denied', () => {
  const watches: { onPosition: PositionCallback; onError: PositionErrorCallback }[] = [];
  const geolocation = {
    watchPosition: (onPosition: PositionCallback, onError: PositionErrorCallback) =>
      watches.push({ onPosition, onError }),
    clearWatch: () => {},
  };
  Object.defineProperty(globalThis, 'navigator', { value: { geolocation }, configurable: true });

  const tracker = jest.fn();
  const map = jest.fn();
  watchedPosition.follow(tracker);
  watches[0]?.onError({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError);
  watchedPosition.follow(map);
  watches[1]?.onPosition({ timestamp: 1 } as GeolocationPosition);
  expect(map).toHaveBeenCalledTimes(1);
  expect(tracker).toHaveBeenCalledTimes(1);
});
