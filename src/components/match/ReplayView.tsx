import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { createReplayReader } from './replayMessages';

/** How much faster than life a replay runs; 0 holds it. */
export type ReplaySpeed = 0 | 1 | 2 | 4;

/** The pace at which every replay begins. */
export const FIRST_SPEED: ReplaySpeed = 2;

interface Props {
  /** The page that shows the match. */
  url: string;
  speed?: ReplaySpeed;
  onHealth: (health: CardsHealth) => void;
  /** The match is over; `health` as it was told last. */
  onEnd: (health: CardsHealth) => void;
  onLoad?: () => void;
  /** The page can't be had. */
  onError?: () => void;
}

/** Leaves nothing of the page but the match. */
const TIDY = `
  document.body.style.backgroundColor = '${colors.darkestPurple}';
  document.querySelectorAll('.timeline.nuvra, .svg-watermark').forEach(function (part) { part.remove(); });
  document.querySelectorAll('.replay-visualization.nuvra').forEach(function (part) {
    part.setAttribute('style', 'margin-top:0');
  });`;

/** On the page's next turn: by then it listens. */
const changeSpeed = (value: ReplaySpeed) =>
  `setTimeout(function () { window.postMessage({ action: 'change_speed', value: ${value} }, '*'); }, 0)`;

/** A match as its own page plays it. It can't be touched. */
export function ReplayView({ url, speed = FIRST_SPEED, onHealth, onEnd, onLoad, onError }: Props) {
  const page = useRef<WebPageHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  const hearHealth = useEffectEvent(onHealth);
  const hearEnd = useEffectEvent(onEnd);
  const reader = useRef<ReturnType<typeof createReplayReader>>(undefined);
  useEffect(() => {
    reader.current = createReplayReader({
      onHealth: (health) => hearHealth(health),
      onEnd: (health) => hearEnd(health),
    });
    return reader.current.stop;
  }, []);

  const sent = useRef<ReplaySpeed>(FIRST_SPEED);
  useEffect(() => {
    if (!isLoaded || sent.current === speed) return;
    sent.current = speed;
    page.current?.run(changeSpeed(speed));
  }, [isLoaded, speed]);

  return (
    <View style={styles.view}>
      <View pointerEvents="none" style={[styles.page, !isLoaded && styles.hidden]}>
        <WebPage
          ref={page}
          url={url}
          isStill
          domStorage={false}
          scriptAfterLoad={TIDY}
          onMessage={(text) => reader.current?.read(text)}
          onLoadEnd={() => {
            setIsLoaded(true);
            onLoad?.();
          }}
          onError={onError}
          onRefused={onError}
        />
      </View>
      {!isLoaded && <Loader />}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: colors.darkestPurple },
  page: { ...StyleSheet.absoluteFill },
  hidden: { opacity: 0 },
});
