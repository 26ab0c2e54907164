/*
 * Shows a replay in an embedded web page and passes on what the page reports. Messages from the
 * page go to a reader that is created on mount and decides when the health and end callbacks run.
 * In the other direction, speed changes are sent to the page as scripts, but not before it has
 * loaded. Until then, the page is transparent and a loader is shown.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import type { CardsHealth } from '@/routes/game';
import { colors } from '@/theme/colors';
import { createReplayReader } from './replayMessages';

/** 0 pauses the replay. */
export type ReplaySpeed = 0 | 1 | 2 | 4;

/** The speed at which the web page starts every replay. */
export const FIRST_SPEED: ReplaySpeed = 2;

interface Props {
  url: string;
  speed?: ReplaySpeed;
  onHealth: (health: CardsHealth) => void;
  /** Called when the match is over, with the latest known health. */
  onEnd: (health: CardsHealth) => void;
  onLoad?: () => void;
  /**
   * Also called when the web page reports a refusal.
   */
  onError?: () => void;
}

const HIDE_CONTROLS = `
  document.body.style.backgroundColor = '${colors.darkestPurple}';
  document.querySelectorAll('.timeline.nuvra, .svg-watermark').forEach(function (part) { part.remove(); });
  document.querySelectorAll('.replay-visualization.nuvra').forEach(function (part) {
    part.setAttribute('style', 'margin-top:0');
  });`;

/** Returns a script for the replay's web page. It waits for a moment, since the page may not listen to messages yet. */
const changeSpeed = (value: ReplaySpeed) =>
  `setTimeout(function () { window.postMessage({ action: 'change_speed', value: ${value} }, '*'); }, 0)`;

export function ReplayView({ url, speed = FIRST_SPEED, onHealth, onEnd, onLoad, onError }: Props) {
  const page = useRef<WebPageHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);
  // Effect events call the callbacks of the latest render. The effect below can therefore create
  // the reader just once, and new functions from the parent don't make it lose its health and
  // timer.
  const reportHealth = useEffectEvent(onHealth);
  const reportEnd = useEffectEvent(onEnd);
  const reader = useRef<ReturnType<typeof createReplayReader>>(undefined);
  useEffect(() => {
    reader.current = createReplayReader({
      onHealth: (health) => reportHealth(health),
      onEnd: (health) => reportEnd(health),
    });
    // Clears the reader's timer on unmount, so that no delayed report follows. `stop` works
    // without its object, since it uses closure variables instead of `this`.
    return reader.current.stop;
  }, []);

  // The speed that the page is known to have. If `speed` is 4 during loading, 4 differs from 2
  // once the page has loaded, and one script is sent. If it is back at 2 by then, nothing is sent.
  const sentSpeed = useRef<ReplaySpeed>(FIRST_SPEED);
  useEffect(() => {
    if (!isLoaded || sentSpeed.current === speed) return;
    sentSpeed.current = speed;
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
          scriptAfterLoad={HIDE_CONTROLS}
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
