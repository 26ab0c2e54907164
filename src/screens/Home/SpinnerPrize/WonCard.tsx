import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import Card from '@/components/cards/Card';
import { cardHeight } from '@/components/cards/seasons';
import type { ShownCard } from '@/components/cards/types';
import { useIsSettled } from '@/components/reveal/imageQueue';
import { scaleIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { Panel } from '@/components/ui/Panel';

interface Props {
  width: number;
  card: ShownCard;
  /** The address that it is drawn from. */
  picture: string | undefined;
  /** Asks for its template again. */
  onRetry: () => void;
}

/** Comes in with its picture: an empty frame would be a poor prize. */
export function WonCard({ width, card, picture, onRetry }: Props) {
  const isThere = useIsSettled(picture);
  const place = { width, height: cardHeight(card.cardTemplate, width) };
  if (!card.cardTemplate) {
    // On the glow alone nobody could read it.
    return (
      <Panel style={{ ...place, padding: 0 }}>
        <LoadFailure onRetry={onRetry} />
      </Panel>
    );
  }
  return (
    <View style={place}>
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
