import { places } from '../world/city';

/** A store that dispatches orders and has other stores nearby. */
const storeLocation = places.find(({ settings }) => settings.ordersHandler)?.location;

/**
 * Fakes the browser's geolocation at one of the stores. The app is of little use elsewhere, and
 * browsers deny geolocation altogether over plain HTTP.
 */
export const fakeLocationScript = `<script>{
  const coords = { ...${JSON.stringify(storeLocation)}, accuracy: 10 };
  const tell = (then) => {
    setTimeout(() => then({ coords, timestamp: Date.now() }));
    return 1;
  };
  const geolocation = { getCurrentPosition: tell, watchPosition: tell, clearWatch() {} };
  const { permissions } = navigator;
  const query = async (asked) =>
    asked.name === 'geolocation' ? { state: 'granted' } : permissions.query(asked);
  Object.defineProperties(navigator, {
    geolocation: { value: geolocation },
    permissions: { value: { query } },
  });
}</script>`;
