import type { DotLottie } from '@lottiefiles/dotlottie-web';
import { useEffect, useRef } from 'react';
import { type VectorAnimation as VectorAnimationType } from './vectorAnimation.types';

/** A spinner that unmounts within this time is not worth fetching the player for. */
const LOAD_DELAY_MS = 400;

let isFetched = false;

/** The dotLottie player is larger than the app's first screen, so it is loaded on first use. */
async function loadPlayer() {
  const { DotLottie: Player } = await import('@lottiefiles/dotlottie-web');
  // Serve it ourselves, not from a CDN.
  Player.setWasmUrl('/wasm/dotlottie-player.wasm');
  isFetched = true;
  return Player;
}

/** The player sizes its bitmap as the canvas looks on screen: tiny in a popup that zooms in. */
function resizeUntilFullSize(player: DotLottie, canvas: HTMLCanvasElement) {
  const onFrame = () => {
    if (canvas.getBoundingClientRect().width < canvas.offsetWidth - 1) return;
    player.removeEventListener('frame', onFrame);
    player.resize();
  };
  player.addEventListener('frame', onFrame);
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
    const play = (Player: typeof DotLottie) => {
      if (isUnmounted || !canvas.current) return;
      const player = new Player({
        canvas: canvas.current,
        // Passed as a string, because the player mutates its input.
        data: JSON.stringify(source),
        autoplay: true,
        loop,
      });
      resizeUntilFullSize(player, canvas.current);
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
