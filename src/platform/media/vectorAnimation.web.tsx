import { useEffect, useRef } from 'react';
import { type VectorAnimation as VectorAnimationType } from './vectorAnimation.types';

/** A spinner that unmounts within this time is not worth fetching the player for. */
const LOAD_DELAY_MS = 400;

let isFetched = false;

/** The dotLottie player is larger than the app's first screen, so it is loaded on first use. */
async function loadPlayer() {
  const { DotLottie } = await import('@lottiefiles/dotlottie-web');
  // Serve it ourselves, not from a CDN.
  DotLottie.setWasmUrl('/wasm/dotlottie-player.wasm');
  isFetched = true;
  return DotLottie;
}

export const VectorAnimation: VectorAnimationType = ({
  source,
  width,
  height,
  loop = true,
  testID,
}) => {
  const canvas = useRef<HTMLCanvasElement>(null);

  useEffect(() => {
    let destroyPlayer = () => {};
    let isUnmounted = false;
    const play = (Player: Awaited<ReturnType<typeof loadPlayer>>) => {
      if (isUnmounted || !canvas.current) return;
      const player = new Player({
        canvas: canvas.current,
        // Passed as a string, because the player mutates its input.
        data: JSON.stringify(source),
        autoplay: true,
        loop,
      });
      destroyPlayer = () => player.destroy();
    };
    // The animation is decorative, so a failed load is ignored.
    const start = setTimeout(
      () => loadPlayer().then(play, () => {}),
      isFetched ? 0 : LOAD_DELAY_MS,
    );
    return () => {
      isUnmounted = true;
      clearTimeout(start);
      destroyPlayer();
    };
  }, [source, loop]);

  return <canvas ref={canvas} aria-hidden data-testid={testID} style={{ width, height }} />;
};
