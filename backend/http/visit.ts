import { places } from '../world/city';

/** Orders are handed out there, and other stores are near. */
const storeLocation = places.find(({ settings }) => settings.ordersHandler)?.location;

/**
 * Has the browser say that it is at a store of the city. The app is of little use elsewhere, and
 * over a plain network address browsers do not tell it a position at all.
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
