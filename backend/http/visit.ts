import { places } from '../world/city';

/** A store that dispatches orders and has other stores nearby. */
const storeLocation = places.find(({ settings }) => settings.ordersHandler)?.location;

/** The `localStorage` key through which `/dev`, in another tab, moves the faked position. */
export const VISIT_POSITION_KEY = 'visit-position';

/**
 * Fakes the browser's geolocation at one of the stores. The app is of little use elsewhere, and
 * browsers deny geolocation altogether over plain HTTP.
 */
export const fakeLocationScript = `<script>{
  const key = '${VISIT_POSITION_KEY}';
  const report = (callback) => {
    const point = JSON.parse(localStorage.getItem(key)) ?? ${JSON.stringify(storeLocation)};
    setTimeout(() => callback({ coords: { ...point, accuracy: 10 }, timestamp: Date.now() }));
  };
  const watchers = new Map();
  let lastWatch = 0;
  addEventListener('storage', (event) => event.key === key && watchers.forEach(report));
  const geolocation = {
    getCurrentPosition: report,
    watchPosition(callback) {
      watchers.set(++lastWatch, callback);
      report(callback);
      return lastWatch;
    },
    clearWatch: (watch) => watchers.delete(watch),
  };
  const { permissions } = navigator;
  const query = async (asked) =>
    asked.name === 'geolocation' ? { state: 'granted' } : permissions.query(asked);
  Object.defineProperties(navigator, {
    geolocation: { value: geolocation },
    permissions: { value: { query } },
  });
}</script>`;
