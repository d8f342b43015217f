/** The scanner's beep. A phone that cannot play it stays silent. */
export function playSound(): void {
  import('@/platform/sound').then(({ playBeep }) => playBeep()).catch(() => {});
}

/** An order is offered. The answer ends the ringing, and may be called before it has begun. */
export function startRing(): () => void {
  let stop = () => {};
  let isOver = false;
  import('@/platform/sound')
    .then(({ ring }) => {
      if (!isOver) stop = ring();
    })
    .catch(() => {});
  return () => {
    isOver = true;
    stop();
    stop = () => {};
  };
}
