import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import type { ShownCard } from '@/components/cards/types';
import { scaleIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { useIsSettled } from '@/screens/Packs/shared';

interface Props {
  width: number;
  card: ShownCard;
  /** The address that it is drawn from. */
  picture: string | undefined;
}

/** Comes in with its picture: an empty frame would be a poor prize. */
export function WonCard({ width, card, picture }: Props) {
  const isThere = useIsSettled(picture);
  if (!card.cardTemplate) return null;
  return (
    <View style={{ width, height: cardHeight(card.cardTemplate, width) }}>
      {isThere ? (
        <Animated.View entering={scaleIn(250, 200)}>
          <Card card={card} thumbnail imageSize="large" width={width} />
        </Animated.View>
      ) : (
        <Loader />
      )}
    </View>
  );
}
