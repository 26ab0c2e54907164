/*
 * Plays a timed sequence in place of a card that is being upgraded: a muted video with level
 * notches and a counting bonus on top, which then gives way to a waiting message. Both layers are
 * mounted from the start and run on their own delays, so no state tells one step that another has
 * ended. Only the counter uses React state and a timer.
 */
import emptyNotch from '@assets/images/icons/notch_empty_icon.png';
import fullNotch from '@assets/images/icons/notch_full_icon.png';
import upgradeVideo from '@assets/video/game/cardUpgrade.mp4';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import { fadeIn, growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Spinner } from '@/components/ui/Spinner';
import type { Card } from '@/data/records';
import { VideoView } from '@/platform/VideoView';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { keepSignFirst } from '@/translations/keepSignFirst';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { LevelBonus } from './LevelBonus';
import { bonusPercent, LEVELS } from './levels';

interface Props {
  card: Partial<Card>;
  width: number;
}

/**
 * In milliseconds from mounting. The video layer is gone at 6000 + 400 = 6400 and the message
 * starts at 6750, so the two don't overlap. At level 5 the bonus starts to count at 4000, and
 * longer delays could push its end into the fade.
 */
const FADE = 400;
const VIDEO_DELAY = 500;
const FADE_OUT_DELAY = 6000;
const MESSAGE_DELAY = 6750;
/** Delay before the mark of a level appears, in milliseconds. */
const notchDelay = (level: number): number => 1500 + 500 * level;

/**
 * A width of 335.5 gives a height of 500. The page reserves its space with the same function, so
 * that the two agree.
 */
export const levelUpCardHeight = (width: number): number => width / 0.671;

/** Shown instead of an upgraded card until the service has rendered the card's new image. */
export function LevelUpgradeProgress({ card, width }: Props) {
  // A missing level counts as 1, for which no bonus is shown.
  const { level = 1 } = card;
  return (
    <View style={[styles.box, { width, height: levelUpCardHeight(width) }]}>
      <Animated.View style={[styles.layer, fadeOut]}>
        <Animated.View style={[StyleSheet.absoluteFill, fadeIn(FADE, VIDEO_DELAY)]}>
          <VideoView source={upgradeVideo} muted volume={0} style={styles.video} />
        </Animated.View>
        <View style={styles.notches}>
          {LEVELS.map((notch) => (
            <Notch key={notch} notch={notch} level={level} />
          ))}
        </View>
        {level > 1 && (
          <Animated.View style={growIn(FADE, notchDelay(level))}>
            <CountingBonus percent={bonusPercent(card)} delay={notchDelay(level)} />
          </Animated.View>
        )}
      </Animated.View>
      <Animated.View style={[styles.layer, fadeIn(FADE, MESSAGE_DELAY)]}>
        <Spinner size={20} />
        <TranslatedText translationKey="label_renderingNewCard" multiline style={texts.button}>
          RENDERING NEW CARD
        </TranslatedText>
        <TranslatedText translationKey="label_thisCanTakeFiveMinTillRender" multiline style={styles.note}>
          This can take up to 5 minutes to complete. You will be notified when your card render is complete.
        </TranslatedText>
      </Animated.View>
    </View>
  );
}

/**
 * Only the notch of the reached level bursts. At level 3, notches 1 and 2 fade in full at 2000 and
 * 2500, notch 3 bursts at 3000, and notches 4 and 5 fade in empty at 3500 and 4000.
 */
function Notch({ notch, level }: { notch: number; level: number }) {
  const delay = notchDelay(notch);
  if (notch !== level) {
    return (
      <Animated.View style={[styles.cell, fadeIn(FADE, delay)]}>
        <PlatformImage source={notch < level ? fullNotch : emptyNotch} style={styles.notch} />
      </Animated.View>
    );
  }
  // Both pictures lie on top of each other in a cell of fixed size, so the row doesn't move while
  // they grow.
  return (
    <View style={styles.cell}>
      <Animated.View style={[styles.spot, popIn, { animationDelay: delay }]}>
        <PlatformImage source={fullNotch} style={styles.notch} />
      </Animated.View>
      <Animated.View style={[styles.spot, burst, { animationDelay: delay }]}>
        <PlatformImage source={emptyNotch} style={styles.notch} />
      </Animated.View>
    </View>
  );
}

/** Time until the next percent is counted, in milliseconds: long at the start and at the end, short in the middle. */
const pause = (share: number) => 200 * (1 - Math.sin(Math.PI * share));

function CountingBonus({ percent, delay }: { percent: number; delay: number }) {
  const [shown, setShown] = useState(0);
  useEffect(() => {
    // Also ends the effect for a percent of 0, which the next line would divide by.
    if (shown >= percent) return;
    // Only the first step includes the delay. For 10 percent, the step from 0 to 1 adds a pause of
    // 200, the step from 5 to 6 adds none, and all ten pauses take about 737.
    const wait = (shown === 0 ? delay : 0) + pause(shown / percent);
    const step = setTimeout(() => setShown(shown + 1), wait);
    // Keeps at most one timer pending, and none after unmounting.
    return () => clearTimeout(step);
  }, [shown, percent, delay]);
  // For a percent of 7.5, the count goes from 7 to 8, and the limit makes it end at 7.5.
  return (
    <LevelBonus
      text={`${keepSignFirst(`+${Math.min(shown, percent)}%`)} ${t('label_statBonus', 'STAT BONUS')}`}
    />
  );
}

/**
 * Filling both ways keeps a notch hidden during its delay and in its last state afterwards.
 */
const notchAnimation = {
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
} as const;

const popIn = {
  ...notchAnimation,
  animationName: css.keyframes({
    '0%': { opacity: 0, transform: [{ scale: 0 }] },
    '75%': { opacity: 1, transform: [{ scale: 3 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  }),
};
/**
 * Ends invisible at ten times its size; the box cuts off what grows past its edge.
 */
const burst = {
  ...notchAnimation,
  animationName: css.keyframes({
    '0%': { opacity: 0, transform: [{ scale: 0 }] },
    '20%': { opacity: 1, transform: [{ scale: 1 }] },
    '100%': { opacity: 0, transform: [{ scale: 10 }] },
  }),
};
/**
 * Without the forwards fill, the layer would become visible again behind the message.
 */
const fadeOut = {
  animationName: css.keyframes({ from: { opacity: 1 }, to: { opacity: 0 } }),
  animationDelay: FADE_OUT_DELAY,
  animationDuration: FADE,
  animationFillMode: 'forwards',
} as const;

const styles = StyleSheet.create({
  box: { zIndex: 20, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.black },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.page,
  },
  video: { width: '100%', height: '100%' },
  notches: { flexDirection: 'row' },
  cell: { width: 38, height: 44, alignItems: 'center', justifyContent: 'center' },
  spot: { position: 'absolute' },
  notch: { width: 44, height: 44, tintColor: colors.darkGreen },
  note: { ...texts.note, color: colors.transwhite60, textAlign: 'center' },
});
