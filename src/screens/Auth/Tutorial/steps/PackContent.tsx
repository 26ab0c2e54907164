import ground from '@assets/images/backgrounds/packopening/superior.jpg';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Flash } from '@/components/reveal/light/Flash';
import { SwipeDeck } from '@/components/reveal/SwipeDeck';
import { fadeIn } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Coverable, dismissOverlay } from '@/navigation/navigator';
import type { TutorialDeck } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { DeckCard } from '../parts/DeckCard';
import { SwipeHint } from '../parts/SwipeHint';
import type { TutorialScript } from '../script';

/** The last card flies out before the deck goes. */
const FLIGHT = 350;

/** What the pack held, one card after the other. */
export default function PackContent({
  componentId,
  cards,
  onFinishHandler,
  script: { texts },
}: TutorialDeck & {
  componentId: string;
  script: { texts: Pick<TutorialScript['texts'], 'newCard' | 'swipe'> };
}) {
  const [index, setIndex] = useState(0);
  const [hasHint, setHasHint] = useState(true);

  const isOver = index >= cards.length;
  const finish = useEffectEvent(() => {
    onFinishHandler();
    dismissOverlay(componentId);
  });
  useEffect(() => {
    if (!isOver) return;
    const timer = setTimeout(() => finish(), FLIGHT);
    return () => clearTimeout(timer);
  }, [isOver]);

  return (
    <View style={styles.screen}>
      <Animated.View style={[StyleSheet.absoluteFill, fadeIn(500)]}>
        <PlatformImage source={ground} contentFit="cover" style={StyleSheet.absoluteFill} />
      </Animated.View>
      {/* The film ends in white. */}
      <Flash color={colors.white} />
      <Coverable isCovered={hasHint} style={[styles.deck, hasHint && styles.unseen]}>
        <SwipeDeck
          items={cards}
          index={index}
          renderItem={(card, place) => (
            <DeckCard card={card} isRevealed={place !== 'coming' && !hasHint} newCard={texts.newCard} />
          )}
          onSwiped={setIndex}
        />
      </Coverable>
      {hasHint && <SwipeHint text={texts.swipe} onSeen={() => setHasHint(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkPurple },
  deck: { flex: 1 },
  // The first card would show itself before the hint has come in. Not quite nothing, so that it is unpacked.
  unseen: { opacity: 0.01 },
});
