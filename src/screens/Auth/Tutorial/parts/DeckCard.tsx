/*
 * Draws one card of the deck with its title, and celebrates it when it is revealed. `isRevealed`
 * switches on three entrances together: the card grows, the title bounces, and a new card gets a
 * label that floats away. Until then the card is drawn still, without the label.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { growIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { OnboardingCard } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { PrintedText } from '@/theme/Text';
import type { TutorialText } from '../script';
import { ScriptText } from './ScriptText';

interface Props {
  card: OnboardingCard;
  /** False while the card is under the top one, or the swipe hint covers the deck. */
  isRevealed: boolean;
  newCard: TutorialText;
}

/**
 * The label is mounted on reveal, so its animation starts then and not while the card is still
 * covered.
 */
export function DeckCard({ card: { image, title, isNew }, isRevealed, newCard }: Props) {
  const { width } = useWindowDimensions();
  // The picture takes 70% of the window's width: at 390 points it is 273 wide and 455 high.
  return (
    <Animated.View style={[styles.card, isRevealed && growIn(150)]}>
      <Animated.View style={isRevealed && titleAnimation}>
        <PrintedText numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
          {title}
        </PrintedText>
      </Animated.View>
      <PlatformImage source={image} contentFit="contain" style={{ width: width * 0.7, aspectRatio: 0.6 }} />
      {isNew && isRevealed && (
        <View style={styles.newLabelArea}>
          <Animated.View style={newLabelAnimation}>
            <ScriptText text={newCard} allowFontScaling={false} style={styles.newLabel} />
          </Animated.View>
        </View>
      )}
    </Animated.View>
  );
}

/**
 * Overshoots less each time: 1.12 after 400 ms, 0.94 after 600, 1.03 after 800, then 1. The last
 * frame equals the unanimated style, so the title doesn't jump when the animation ends.
 */
const titleAnimation = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.3 }] },
    '40%': { opacity: 1, transform: [{ scale: 1.12 }] },
    '60%': { opacity: 1, transform: [{ scale: 0.94 }] },
    '80%': { opacity: 1, transform: [{ scale: 1.03 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 1000,
} as const;

/**
 * The label waits 250 ms, is fully visible from 450 to 1250 ms, then rises and is gone at 2250 ms.
 * It stays mounted afterwards, so the fill mode `both` is needed to keep it invisible before the
 * start and after the end.
 */
const newLabelAnimation = {
  animationName: {
    '0%': { opacity: 0, transform: [{ translateY: 0 }] },
    '10%': { opacity: 1, transform: [{ translateY: 0 }] },
    '50%': { opacity: 1, transform: [{ translateY: 0 }] },
    '100%': { opacity: 0, transform: [{ translateY: -80 }] },
  },
  animationDelay: 250,
  animationDuration: 2000,
  animationFillMode: 'both',
} as const;

/**
 * The label's area lies over the picture, and `pointerEvents: 'none'` lets touches through to the
 * card.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 24 },
  title: { fontFamily: 'Russo One', fontSize: 32, color: colors.white },
  newLabelArea: {
    position: 'absolute',
    top: '55%',
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  newLabel: {
    fontFamily: 'Russo One',
    fontSize: 40,
    lineHeight: 60,
    color: colors.white,
    textAlign: 'center',
    textShadowColor: colors.transblack70,
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 8,
  },
});
