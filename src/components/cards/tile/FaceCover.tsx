import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface Props {
  isLoading: boolean;
  /** For how many milliseconds it stays over a face that has loaded, which needs a moment to stand there. */
  stay: number;
  width: number;
  height: number;
  /** The face may be seen from now on. */
  onOpen?: () => void;
  /** The card's picture. */
  children: ReactNode;
}

const FADE = 300;

/** Shows a card's picture in place of a face that is on its way, and fades away once that stands there. */
export function FaceCover({ isLoading, stay, width, height, onOpen, children }: Props) {
  const [isGone, setIsGone] = useState(false);
  const [round, setRound] = useState(0);

  useEffect(() => {
    if (isLoading) return;
    const opening = setTimeout(() => onOpen?.(), stay);
    const end = setTimeout(() => setIsGone(true), stay + FADE);
    return () => {
      clearTimeout(opening);
      clearTimeout(end);
      setIsGone(false);
      setRound((count) => count + 1);
    };
  }, [isLoading]);

  if (isGone && !isLoading) return null;
  return (
    <Animated.View
      // Anew for a face that loads again: on Android a view keeps the look in which an animation has left it.
      key={round}
      style={[styles.cover, { width, height }, !isLoading && { ...leaving, animationDelay: stay }]}
      pointerEvents={isLoading ? 'auto' : 'none'}
    >
      {children}
    </Animated.View>
  );
}

const leaving = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: FADE,
  animationFillMode: 'both',
} as const;

// Under the marks of a tile.
const styles = StyleSheet.create({ cover: { position: 'absolute', zIndex: 8 } });
