import { places } from '../world/city';

/** A store that dispatches orders and has other stores nearby. */
const storeLocation = places.find(({ settings }) => settings.ordersHandler)?.location;

/** The `localStorage` keys through which `/dev`, in another tab, controls the fakes. */
export const VISIT_POSITION_KEY = 'visit-position';
export const VISIT_BARCODE_KEY = 'visit-barcode';

/**
 * Fakes the browser's geolocation at one of the stores. The app is of little use elsewhere, and
 * browsers deny geolocation altogether over plain HTTP.
 */
const fakeLocation = `{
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
  Object.defineProperty(navigator, 'geolocation', { value: geolocation });
}`;

/**
 * Fakes the camera, since a webcam cannot see its own screen. It films a drawn shelf, or the
 * barcode chosen in `/dev` (`{ width, path }`), for 15 s or until the app closes the camera.
 */
const fakeCamera = `{
  const key = '${VISIT_BARCODE_KEY}';
  let held;
  addEventListener('storage', (event) => {
    if (event.key !== key || !event.newValue) return;
    held = { ...JSON.parse(event.newValue), until: Date.now() + 15000 };
    // Storing the same barcode again would raise no event.
    localStorage.removeItem(key);
  });
  const paint = (context) => {
    const barcode = held?.until > Date.now() ? held : undefined;
    context.resetTransform();
    context.fillStyle = barcode ? 'white' : '#d9dde3';
    context.fillRect(0, 0, 720, 960);
    if (barcode) {
      context.setTransform(2, 0, 0, 5, 360 - barcode.width, 380);
      context.fillStyle = 'black';
      return context.fill(new Path2D(barcode.path));
    }
    for (let box = 0; box < 24; box++) {
      const [left, bottom] = [(box % 6) * 120, Math.floor(box / 6) * 240 + 220];
      context.fillStyle = 'hsl(' + (box >> 1) * 67 + ' 55% 55%)';
      context.fillRect(left + 12, bottom, 96, -130 - ((box >> 1) % 3) * 25);
      context.fillStyle = '#6b7280';
      context.fillRect(left, bottom, 120, 20);
    }
  };
  const getUserMedia = async () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 720, height: 960 });
    // A canvas only emits a frame when it is painted.
    const painter = setInterval(paint, 100, canvas.getContext('2d'));
    // Without a frame rate, WebKit repeats the first frame.
    const stream = canvas.captureStream(10);
    const [track] = stream.getTracks();
    // expo-camera takes a camera that does not say where it points for a webcam, and mirrors it.
    const settings = { ...track.getSettings(), facingMode: 'environment' };
    track.getSettings = () => settings;
    track.stop = () => {
      MediaStreamTrack.prototype.stop.call(track);
      clearInterval(painter);
      held = undefined;
    };
    return stream;
  };
  Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia } });
}`;

const fakePermissions = `{
  const { permissions } = navigator;
  const query = async (asked) =>
    ['geolocation', 'camera'].includes(asked.name) ? { state: 'granted' } : permissions.query(asked);
  Object.defineProperty(navigator, 'permissions', { value: { query } });
}`;

export const visitScript = `<script>${fakeLocation}${fakeCamera}${fakePermissions}</script>`;
