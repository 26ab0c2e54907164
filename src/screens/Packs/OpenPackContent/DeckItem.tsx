import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import type { CardTemplate } from '@/data/records';
import { impact } from '@/platform/haptics';
import { isSticker, type RevealedItem, templateOf } from '../items';
import { pictureOf, useIsLoaded } from '../preload';
import type { CardPlace } from '../SwipeDeck';
import { tierLook } from '../tierLook';
import { ENTRANCE } from './motion';
import { RevealedCard } from './RevealedCard';
import { RevealedSticker } from './RevealedSticker';

interface Props {
  item: RevealedItem;
  place: CardPlace;
  templates: readonly CardTemplate[] | undefined;
}

const KNOCKS = [undefined, 'light', 'medium', 'heavy'] as const;

/** One item of the deck. It makes its entrance when it is on top and its picture is there. */
export function DeckItem({ item, place, templates }: Props) {
  const isLoaded = useIsLoaded(pictureOf(item, templates));
  const template = templateOf(item, templates);
  const isRevealed = place === 'top' && isLoaded;
  const knock = KNOCKS[tierLook(template).rank];
  useEffect(() => {
    if (!isRevealed || !knock) return;
    const arrival = setTimeout(() => impact(knock), ENTRANCE);
    return () => clearTimeout(arrival);
  }, [isRevealed, knock]);

  const isWaiting = place === 'top' && !isLoaded;
  return (
    <View>
      <View style={isWaiting && styles.unseen}>
        {isSticker(item) ? (
          <RevealedSticker sticker={item} isCurrent={isRevealed} />
        ) : (
          template && <RevealedCard card={item} template={template} isCurrent={isRevealed} />
        )}
      </View>
      {isWaiting && (
        <View style={StyleSheet.absoluteFill}>
          <Loader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
