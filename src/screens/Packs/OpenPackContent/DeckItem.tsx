import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Loader } from '@/components/ui/Loader';
import type { CardTemplate } from '@/data/records';
import { impact } from '@/platform/haptics';
import { isSticker, type RevealedItem, templateOf } from '../items';
import { pictureOf, useIsLoaded } from '../preload';
import type { CardPlace } from '../SwipeDeck';
import type { TierLook } from '../tierLook';
import { ENTRANCE, lingering } from './motion';
import { RevealedCard } from './RevealedCard';
import { RevealedSticker } from './RevealedSticker';

interface Props {
  item: RevealedItem;
  place: CardPlace;
  look: TierLook;
  templates: readonly CardTemplate[] | undefined;
}

const KNOCKS = [undefined, 'light', 'medium', 'heavy'] as const;

/** One item of the deck. It makes its entrance when it is on top and its picture is there. */
export function DeckItem({ item, place, look, templates }: Props) {
  const isLoaded = useIsLoaded(pictureOf(item, templates));
  const template = templateOf(item, templates);
  // On its way out it stays as it was.
  const phase = place === 'coming' ? 'coming' : isLoaded ? 'revealed' : 'waiting';
  const isRevealed = phase === 'revealed';
  const knock = KNOCKS[look.rank];
  useEffect(() => {
    if (!isRevealed || !knock) return;
    const arrival = setTimeout(() => impact(knock), ENTRANCE);
    return () => clearTimeout(arrival);
  }, [isRevealed, knock]);

  const shown = { phase, color: look.color } as const;
  return (
    <View>
      {isSticker(item) ? (
        <RevealedSticker sticker={item} {...shown} />
      ) : (
        template && <RevealedCard card={item} template={template} {...shown} />
      )}
      {phase === 'waiting' && (
        <Animated.View style={[StyleSheet.absoluteFill, lingering]}>
          <Loader />
        </Animated.View>
      )}
    </View>
  );
}
