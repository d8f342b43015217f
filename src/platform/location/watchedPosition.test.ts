import { watchedPosition } from './watchedPosition.web';

test('a position that was refused is watched once it is allowed', () => {
  const watches: { tell: PositionCallback; refuse: PositionErrorCallback }[] = [];
  const geolocation = {
    watchPosition: (tell: PositionCallback, refuse: PositionErrorCallback) =>
      watches.push({ tell, refuse }),
    clearWatch: () => {},
  };
  Object.defineProperty(globalThis, 'navigator', { value: { geolocation }, configurable: true });

  const tracker = jest.fn();
  const map = jest.fn();
  watchedPosition.follow(tracker);
  watches[0]?.refuse({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError);
  watchedPosition.follow(map);
  watches[1]?.tell({ timestamp: 1 } as GeolocationPosition);
  expect(map).toHaveBeenCalledTimes(1);
  expect(tracker).toHaveBeenCalledTimes(1);
});
