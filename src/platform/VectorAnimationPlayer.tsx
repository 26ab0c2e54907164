import { type DotLottie, DotLottieReact, setWasmUrl } from '@lottiefiles/dotlottie-react';
import playerCode from '@lottiefiles/dotlottie-web/dist/dotlottie-player.wasm';
import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';
import type { VectorAnimationProps } from './VectorAnimation';

// By default the player fetches this file from somebody else's server.
setWasmUrl(Asset.fromModule(playerCode).uri);

/** The browser's player. */
export default function VectorAnimationPlayer({
  source,
  loop,
  autoplay = true,
  speed,
  fit = 'contain',
  onEnd,
}: VectorAnimationProps) {
  const [player, setPlayer] = useState<DotLottie | null>(null);

  useEffect(() => {
    if (!player || !onEnd) return;
    const end = () => onEnd();
    player.addEventListener('complete', end);
    return () => player.removeEventListener('complete', end);
  }, [player, onEnd]);

  return (
    <DotLottieReact
      // As text, because the player starts anew whenever it is given another object.
      data={JSON.stringify(source)}
      loop={loop}
      autoplay={autoplay}
      speed={speed}
      layout={{ fit, align: [0.5, 0.5] }}
      dotLottieRefCallback={setPlayer}
    />
  );
}
