import { useEffect, useRef } from 'react';
import { type VectorAnimation as VectorAnimationType } from './vectorAnimation.types';

/** A spinner that is gone sooner is not worth fetching the player. */
const PATIENCE_MS = 400;

let isFetched = false;

/** The player is larger than the app's first screen, so it is fetched with the first animation. */
async function loadPlayer() {
  const { DotLottie } = await import('@lottiefiles/dotlottie-web');
  // It would otherwise come from a public network.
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
    let end = () => {};
    let gone = false;
    const play = (Player: Awaited<ReturnType<typeof loadPlayer>>) => {
      if (gone || !canvas.current) return;
      const player = new Player({
        canvas: canvas.current,
        // The player changes what it is given.
        data: JSON.stringify(source),
        autoplay: true,
        loop,
      });
      end = () => player.destroy();
    };
    // Without the player the app works as well.
    const start = setTimeout(() => loadPlayer().then(play, () => {}), isFetched ? 0 : PATIENCE_MS);
    return () => {
      gone = true;
      clearTimeout(start);
      end();
    };
  }, [source, loop]);

  return <canvas ref={canvas} aria-hidden data-testid={testID} style={{ width, height }} />;
};
