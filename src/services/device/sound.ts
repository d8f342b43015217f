/** The scanner's beep. Playback errors are ignored. */
export function playSound(): void {
  import('@/platform/media/sound').then(({ sounds }) => sounds.beep()).catch(() => {});
}

/** Rings for an order invitation. Returns a stop function, safe to call before it starts. */
export function startRing(): () => void {
  let stop = () => {};
  let isStopped = false;
  import('@/platform/media/sound')
    .then(({ sounds }) => {
      if (!isStopped) stop = sounds.ring();
    })
    .catch(() => {});
  return () => {
    isStopped = true;
    stop();
    stop = () => {};
  };
}
