import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { getCardImageUrls } from '../cardImages';
import type { ShownCard } from '../types';
import { CardBitmap } from './CardBitmap';
import { hasBeenSeen } from './usePictureState';

interface Props {
  card: ShownCard;
  isLoading: boolean;
  width: number;
  height: number;
  /** The page may be seen from now on. */
  onOpen: () => void;
}

/** A page says that it has loaded a little before its card has settled. */
const STAY = 2000;
const FADE = 300;

/** The picture that the card's tile has just shown, or one that comes quickly. */
function knownPicture(card: ShownCard): string | undefined {
  const template = { cardTemplate: card.cardTemplate };
  const pictures = (['large', 'medium', 'small'] as const).flatMap((size) =>
    [card, template].map((one) => getCardImageUrls(one, size).bitmap),
  );
  return pictures.find(hasBeenSeen) ?? getCardImageUrls(card, 'medium').bitmap;
}

/** Shows the card's picture in place of its page until the card stands there. */
export function PageCover({ card, isLoading, width, height, onOpen }: Props) {
  const [isGone, setIsGone] = useState(false);
  const [picture] = useState(() => knownPicture(card));

  useEffect(() => {
    setIsGone(false);
    if (isLoading) return;
    const opening = setTimeout(onOpen, STAY);
    const end = setTimeout(() => setIsGone(true), STAY + FADE);
    return () => {
      clearTimeout(opening);
      clearTimeout(end);
    };
  }, [isLoading]);

  if (isGone && !isLoading) return null;
  return (
    <Animated.View
      // Anew for a page that loads again: on Android a view keeps the look in which an animation has left it.
      key={isLoading ? 'covering' : 'leaving'}
      style={[styles.cover, { width, height }, !isLoading && leaving]}
      pointerEvents={isLoading ? 'auto' : 'none'}
    >
      <CardBitmap card={card} address={picture} width={width} height={height} hasSpinner />
    </Animated.View>
  );
}

const leaving = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDelay: STAY,
  animationDuration: FADE,
  animationFillMode: 'both',
} as const;

const styles = StyleSheet.create({ cover: { position: 'absolute', zIndex: 10 } });
