import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInRight } from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { scaleIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { useCardTemplates } from '@/data/queryHooks';
import type { SpinPrize } from '@/data/records';
import { SwipeDeck } from '@/screens/Packs/shared';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';

type WonCard = NonNullable<SpinPrize['cards']>[number];

interface Props {
  cards: readonly WonCard[];
  /** The last card has been swiped away. */
  onEnd: () => void;
}

/** The won cards, one at a time. */
export function PrizeCards({ cards, onEnd }: Props) {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(0);
  const { data: templates, isLoading } = useCardTemplates([
    ...new Set(cards.map(({ cardTemplateId }) => cardTemplateId)),
  ]);
  if (isLoading) return <Loader />;

  const draw = (card: WonCard) => {
    const place = cards.indexOf(card);
    const cardTemplate = templates?.find(({ id }) => id === card.cardTemplateId);
    return (
      <View style={styles.prize}>
        <Animated.View entering={FadeInRight.delay(200).easing(Easing.ease)}>
          <Text style={styles.title}>{cardTemplate?.title}</Text>
        </Animated.View>
        <Animated.View entering={scaleIn(250, 200)}>
          <Card card={{ ...card, cardTemplate }} thumbnail imageSize="large" width={width * 0.7} />
        </Animated.View>
        {place < cards.length - 1 && (
          <Animated.View entering={FadeIn.delay(200).easing(Easing.ease)}>
            <Text style={styles.counter}>
              {place + 1} of {cards.length}
            </Text>
          </Animated.View>
        )}
      </View>
    );
  };

  const [first] = cards;
  if (!first || cards.length === 1) return first && draw(first);
  const showNext = (next: number) => {
    setIndex(next);
    if (next === cards.length) onEnd();
  };
  return (
    <View style={{ height: width * 1.17 + 80 }}>
      <SwipeDeck items={cards} index={index} keyOf={({ id }) => id} renderItem={draw} onSwiped={showNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  prize: { alignItems: 'center', gap: 12, paddingTop: 4 },
  title: {
    color: colors.white,
    fontSize: 15,
    textAlign: 'center',
    textTransform: 'uppercase',
    ...fontWeightBold(),
  },
  counter: { color: colors.white, fontSize: 15, textTransform: 'uppercase', ...fontNumberBold() },
});
