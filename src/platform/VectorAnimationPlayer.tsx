import { type DotLottieWorker, DotLottieWorkerReact, setWasmUrl } from '@lottiefiles/dotlottie-react';
import playerCode from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';
import type { VectorAnimationProps } from './VectorAnimation';

// By default, the player loads its WASM file from a public CDN. Use our copy, by its absolute URL: the player's web
// worker can't resolve a relative one.
setWasmUrl(new URL(Asset.fromModule(playerCode).uri, window.location.href).href);

/** Renders the animation in a web worker, so that the page keeps scrolling smoothly. */
export default function VectorAnimationPlayer({
  source,
  loop,
  autoplay = true,
  speed,
  fit = 'contain',
}: VectorAnimationProps) {
  const [player, setPlayer] = useState<DotLottieWorker | null>(null);

  // Fixes a memory leak: the library keeps every player, and through its canvas the whole closed screen.
  useEffect(() => {
    if (!player) return;
    return () => {
      // A player that is still loading can't be destroyed, and still needs its canvas.
      if (player.isReady) void player.destroy().then(() => Reflect.set(player, '_canvas', null));
    };
  }, [player]);

  return (
    <DotLottieWorkerReact
      // A string, because the animation would restart whenever it gets another object.
      data={JSON.stringify(source)}
      loop={loop}
      autoplay={autoplay}
      speed={speed}
      // Play only the file's own frames. Computing others in between would increase the load.
      useFrameInterpolation={false}
      layout={{ fit, align: [0.5, 0.5] }}
      // An animation on a covered screen gets its size only when the screen is shown.
      renderConfig={{ autoResize: true }}
      dotLottieRefCallback={setPlayer}
    />
  );
}
