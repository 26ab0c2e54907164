import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { cardName, stickerName } from '@/components/cards/itemName';
import type { Find } from '@/components/reveal/finds';
import { useIsSettled } from '@/components/reveal/imageQueue';
import { isSticker } from '@/components/reveal/items';
import { ENTRANCE_DELAY, lingering } from '@/components/reveal/motion';
import type { CardPlace } from '@/components/reveal/SwipeDeck';
import { Loader } from '@/components/ui/Loader';
import { impact } from '@/platform/haptics';
import { useAnnouncement } from '@/platform/useAnnouncement';
import { t } from '@/translations/t';
import { RevealedCard } from './RevealedCard';
import { RevealedSticker } from './RevealedSticker';

interface Props {
  find: Find;
  unknownCard: ReactNode;
  place: CardPlace;
}

const KNOCKS = [undefined, 'light', 'medium', 'heavy'] as const;

/** One item of the deck. It makes its entrance when it is on top and its picture is there. */
export function DeckItem({ find: { item, template, look, imageUrl }, unknownCard, place }: Props) {
  const isSettled = useIsSettled(imageUrl);
  // On its way out it stays as it was.
  const phase = place === 'coming' ? 'coming' : isSettled ? 'revealed' : 'waiting';
  const isRevealed = phase === 'revealed';
  const name = isSticker(item)
    ? stickerName(item.stickerTemplate, item)
    : template
      ? cardName({ ...item, cardTemplate: template })
      : t('label_couldNotLoad', 'We couldn’t load this.');
  useAnnouncement(isRevealed ? name : undefined);
  const knock = KNOCKS[look.rank];
  useEffect(() => {
    if (!isRevealed || !knock) return;
    const arrival = setTimeout(() => impact(knock), ENTRANCE_DELAY);
    return () => clearTimeout(arrival);
  }, [isRevealed, knock]);

  const shown = { phase, color: look.color } as const;
  return (
    <View>
      {isSticker(item) ? (
        <RevealedSticker sticker={item} {...shown} />
      ) : template ? (
        <RevealedCard card={item} template={template} {...shown} />
      ) : (
        <View accessibilityLiveRegion={isRevealed ? 'polite' : 'none'}>{unknownCard}</View>
      )}
      {phase === 'waiting' && (
        <Animated.View style={[StyleSheet.absoluteFill, lingering]}>
          <Loader />
        </Animated.View>
      )}
    </View>
  );
}
