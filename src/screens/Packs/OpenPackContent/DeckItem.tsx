/*
 * Shows one item of the deck and times its appearance. The place in the deck and the state of the
 * image combine into a phase, which drives the look of the card or sticker, the loader, the spoken
 * name and the vibration. Each of these thus follows the same moment of reveal.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { cardName, stickerName } from '@/components/cards/itemName';
import { useIsSettled } from '@/components/reveal/imageQueue';
import type { ItemReveal } from '@/components/reveal/itemReveals';
import { isSticker } from '@/components/reveal/items';
import { ENTRANCE_DELAY, lateLoaderEntrance } from '@/components/reveal/motion';
import type { CardPlace } from '@/components/reveal/SwipeDeck';
import { Loader } from '@/components/ui/Loader';
import { impact } from '@/platform/haptics';
import { useAnnouncement } from '@/platform/useAnnouncement';
import { t } from '@/translations/t';
import { RevealedCard } from './RevealedCard';
import { RevealedSticker } from './RevealedSticker';

interface Props {
  reveal: ItemReveal;
  /**
   * Shown in place of a card whose template is missing.
   */
  unknownCard: ReactNode;
  place: CardPlace;
}

/** Strength of the vibration, by the rank of the item's tier. */
const VIBRATIONS = [undefined, 'light', 'medium', 'heavy'] as const;

/** The item appears once it is on top and its image is no longer loading. */
export function DeckItem({ reveal: { item, template, look, imageUrl }, unknownCard, place }: Props) {
  // An item that is still 'coming' stays in that phase even if its image has settled. On top, it
  // goes from 'waiting' to 'revealed', or straight to 'revealed' if the image was there before.
  const isSettled = useIsSettled(imageUrl);
  // Treat the place 'leaving' like 'top', so that an item keeps its look while it leaves the screen.
  const phase = place === 'coming' ? 'coming' : isSettled ? 'revealed' : 'waiting';
  const isRevealed = phase === 'revealed';
  // A sticker carries its own template, while that of a card comes with the reveal and may be
  // missing. The name then becomes an error text.
  const name = isSticker(item)
    ? stickerName(item.stickerTemplate, item)
    : template
      ? cardName({ ...item, cardTemplate: template })
      : t('label_couldNotLoad', 'We couldn’t load this.');
  // Passing undefined until the reveal keeps a screen reader from giving the item away early.
  useAnnouncement(isRevealed ? name : undefined);
  const vibration = VIBRATIONS[look.rank];
  // Rank 0 has no vibration. For the others it is delayed to match the entrance, and the cleanup
  // cancels it if the item is unmounted before then.
  useEffect(() => {
    if (!isRevealed || !vibration) return;
    const arrival = setTimeout(() => impact(vibration), ENTRANCE_DELAY);
    return () => clearTimeout(arrival);
  }, [isRevealed, vibration]);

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
        <Animated.View style={[StyleSheet.absoluteFill, lateLoaderEntrance]}>
          <Loader />
        </Animated.View>
      )}
    </View>
  );
}
