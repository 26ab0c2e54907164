/*
 * Shows the cards of a prize, a single one as it is and several as a deck to swipe through. The
 * templates are loaded first and joined to the won records, which gives each card its title and
 * image. The deck's position is kept here, and `onEnd` runs once it has moved past the last card.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInRight } from 'react-native-reanimated';
import { getCardImageUrls } from '@/components/cards/cardImages';
import { prefetchImages } from '@/components/reveal/imageQueue';
import { SwipeDeck } from '@/components/reveal/SwipeDeck';
import { Loader } from '@/components/ui/Loader';
import { useCardTemplates } from '@/data/queryHooks';
import type { SpinPrize } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { WonCard } from './WonCard';

/** Height that everything around a prize needs, in points: the phone's bars, texts and the button. */
export const RESERVED_HEIGHT = 290;
/** Height of the tallest cards, those of the oldest seasons, divided by their width. */
const MAX_HEIGHT_TO_WIDTH = 10 / 6;

interface Props {
  cards: NonNullable<SpinPrize['cards']>;
  /** Called when the user has swiped the last card away. */
  onEnd?: () => void;
}

export function PrizeCards({ cards, onEnd }: Props) {
  const window = useWindowDimensions();
  // The smaller limit wins. A window of 390 by 844 gives 273 from its width and about 332 from its
  // height, so 273. At 375 by 667, the height decides with about 226.
  const width = Math.min(window.width * 0.7, (window.height - RESERVED_HEIGHT) / MAX_HEIGHT_TO_WIDTH);
  const [index, setIndex] = useState(0);
  // Two cards can share a template, so each id is requested once.
  const {
    data: templates,
    isLoading,
    refetch,
  } = useCardTemplates([...new Set(cards.map(({ cardTemplateId }) => cardTemplateId))]);
  const won = cards.map((record, place) => {
    const card = { ...record, cardTemplate: templates?.find(({ id }) => id === record.cardTemplateId) };
    return { card, place, imageUrl: getCardImageUrls(card, 'large').bitmap };
  });
  const imageUrls = won.map(({ imageUrl }) => imageUrl);
  // The list is new on every render, so its joined text decides whether to prefetch again. The
  // effect stands before the early return because hooks have to run in the same order each time.
  useEffect(() => prefetchImages(imageUrls), [imageUrls.join()]);
  if (isLoading) return <Loader />;

  const renderCard = ({ card, place, imageUrl }: (typeof won)[number]) => (
    <View style={styles.prize}>
      <Animated.View entering={FadeInRight.delay(200).easing(Easing.ease)}>
        <Text style={styles.title}>{card.cardTemplate?.title}</Text>
      </Animated.View>
      <WonCard width={width} card={card} imageUrl={imageUrl} onRetry={refetch} />
      {place < won.length - 1 && (
        <Animated.View entering={FadeIn.delay(200).easing(Easing.ease)}>
          <Text style={styles.counter}>
            {place + 1} of {won.length}
          </Text>
        </Animated.View>
      )}
    </View>
  );

  const [first] = won;
  // An empty list renders nothing, and a single card can't be swiped, so `onEnd` isn't called for
  // either.
  if (!first || won.length === 1) return first && renderCard(first);
  const showNext = (next: number) => {
    setIndex(next);
    // With three cards, `next` is 3 after the last swipe.
    if (next === won.length) onEnd?.();
  };
  return (
    <View style={{ height: width * MAX_HEIGHT_TO_WIDTH + 80 }}>
      <SwipeDeck items={won} index={index} renderItem={renderCard} onSwiped={showNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  prize: { alignItems: 'center', gap: space.m, paddingTop: space.xs },
  title: {
    ...fontWeightBold(),
    fontSize: 15,
    lineHeight: 20,
    color: colors.white,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  counter: { ...fontNumberBold(), color: colors.white, fontSize: 15, textTransform: 'uppercase' },
});
