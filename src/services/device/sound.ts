/** The scanner's beep. A phone that cannot play it stays silent. */
export function playSound(): void {
  import('@/platform/media/sound').then(({ sounds }) => sounds.beep()).catch(() => {});
}

/** An order is offered. The answer ends the ringing, and may be called before it has begun. */
export function startRing(): () => void {
  let stop = () => {};
  let isOver = false;
  import('@/platform/media/sound')
    .then(({ sounds }) => {
      if (!isOver) stop = sounds.ring();
    })
    .catch(() => {});
  return () => {
    isOver = true;
    stop();
    stop = () => {};
  };
}
