import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { getCardImageUrls } from '../cardImages';
import type { ShownCard } from '../types';
import { CardBitmap } from './CardBitmap';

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

/** Shows the card's picture in place of its page until the card stands there. */
export function PageCover({ card, isLoading, width, height, onOpen }: Props) {
  const [isGone, setIsGone] = useState(false);
  // Drawn as on the page, which therefore takes its place unseen.
  const { bitmap } = getCardImageUrls(card, 'large');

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
      <CardBitmap card={card} address={bitmap} width={width} height={height} hasStandIn />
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
