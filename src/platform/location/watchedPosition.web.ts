type Listener = (position: GeolocationPosition) => void;

const listeners = new Set<Listener>();
let watch: number | undefined;
let latest: GeolocationPosition | undefined;

function start() {
  watch ??= navigator.geolocation?.watchPosition(
    (position) => {
      latest = position;
      for (const listener of [...listeners]) listener(position);
    },
    ({ code, PERMISSION_DENIED }) => {
      latest = undefined;
      // The browser has ended this watch. The next subscriber starts a new one.
      if (code === PERMISSION_DENIED) watch = undefined;
    },
    { enableHighAccuracy: true },
  );
}

function stop() {
  if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  watch = undefined;
  latest = undefined;
}

/** One `watchPosition` shared by all subscribers. */
export const watchedPosition = {
  /** Undefined while there are no subscribers. */
  latest: () => latest,
  /** Returns an unsubscribe function. */
  follow(listener: Listener): () => void {
    listeners.add(listener);
    if (latest) listener(latest);
    start();
    return () => {
      listeners.delete(listener);
      if (!listeners.size) stop();
    };
  },
};
