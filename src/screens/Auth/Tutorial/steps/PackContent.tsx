/*
 * Shows the cards of an opened pack as a deck to swipe through, above the tutorial step that
 * opened it. A hint covers the deck first, and closing it reveals the front card. Each swipe moves
 * the index on, and once it has passed the last card, the screen waits for the exit, calls the
 * handler it was given and dismisses itself.
 */
import background from '@assets/images/backgrounds/packopening/superior.jpg';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Flash } from '@/components/reveal/light/Flash';
import { SwipeDeck } from '@/components/reveal/SwipeDeck';
import { fadeIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useTimeout } from '@/components/ui/useTimeout';
import { Coverable, dismissOverlay } from '@/navigation/navigator';
import type { TutorialDeck } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { DeckCard } from '../parts/DeckCard';
import { SwipeHint } from '../parts/SwipeHint';
import type { TutorialScript } from '../script';

/** Milliseconds for the last card to fly out before the screen closes. */
const EXIT_DURATION = 350;

export default function PackContent({
  componentId,
  cards,
  onFinishHandler,
  script: { texts },
}: TutorialDeck & {
  componentId: string;
  /**
   * Asks for just the two texts used here, so a full script isn't required.
   */
  script: { texts: Pick<TutorialScript['texts'], 'newCard' | 'swipe'> };
}) {
  // Runs from 0 to cards.length. With five cards, 4 is the last card and 5 means that all have
  // been swiped.
  const [index, setIndex] = useState(0);
  const [hasHint, setHasHint] = useState(true);

  // The handler goes first, so the next step is requested while this overlay still covers the page
  // below.
  const finish = () => {
    onFinishHandler();
    dismissOverlay(componentId);
  };
  // An empty deck meets this condition at once and closes after the same delay.
  useTimeout(index >= cards.length, finish, EXIT_DURATION);

  return (
    <View style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeIn(500)]}>
        <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
      {/* The video on the previous screen ends in white, so fade from white. */}
      <Flash color={colors.white} />
      <Coverable isCovered={hasHint} style={[styles.deck, hasHint && styles.hidden]}>
        <SwipeDeck
          items={cards}
          index={index}
          renderItem={(card, place) => (
            <DeckCard card={card} isRevealed={place !== 'coming' && !hasHint} newCard={texts.newCard} />
          )}
          onSwiped={setIndex}
        />
      </Coverable>
      {hasHint && <SwipeHint text={texts.swipe} onClose={() => setHasHint(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkPurple },
  deck: { flex: 1 },
  // Hides the first card until the hint has closed. With an opacity of 0, browsers wouldn't decode its image yet.
  hidden: { opacity: 0.01 },
});
