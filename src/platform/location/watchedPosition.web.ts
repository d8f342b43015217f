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
      // The browser has ended this watch. Whoever follows next may have been allowed to.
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

/** The page's own position as it changes: one watch for everybody who follows it. */
export const watchedPosition = {
  /** Where the worker is, as long as somebody follows it. */
  latest: () => latest,
  /** The answer ends it. */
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
