import { type DotLottieWorker, DotLottieWorkerReact, setWasmUrl } from '@lottiefiles/dotlottie-react';
import playerCode from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';
import type { VectorAnimationProps } from './VectorAnimation';

// By default the player fetches this file from somebody else's server.
// Whole, because the player's worker has no address of its own.
setWasmUrl(new URL(Asset.fromModule(playerCode).uri, window.location.href).href);

/** The browser's player. It draws in a worker, so that a page with an animation still scrolls smoothly. */
export default function VectorAnimationPlayer({
  source,
  loop,
  autoplay = true,
  speed,
  fit = 'contain',
}: VectorAnimationProps) {
  const [player, setPlayer] = useState<DotLottieWorker | null>(null);

  // The worker keeps hold of every player it has had, and that of its canvas with the whole closed screen around it.
  useEffect(() => {
    if (!player) return;
    return () => {
      // One that isn't ready can't be destroyed yet, and needs its canvas to see that nobody looks.
      if (player.isReady) void player.destroy().then(() => Reflect.set(player, '_canvas', null));
    };
  }, [player]);

  return (
    <DotLottieWorkerReact
      // As text, because the player starts anew whenever it is given another object.
      data={JSON.stringify(source)}
      loop={loop}
      autoplay={autoplay}
      speed={speed}
      // The files' own 30 pictures a second. Those in between would cost twice as much, for as long as it plays.
      useFrameInterpolation={false}
      layout={{ fit, align: [0.5, 0.5] }}
      // What begins on a covered screen has no size yet.
      renderConfig={{ autoResize: true }}
      dotLottieRefCallback={setPlayer}
    />
  );
}
