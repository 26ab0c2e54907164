import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Spinner } from '@/components/ui/Spinner';
import { colors } from '@/theme/colors';

interface Props {
  isLoading: boolean;
  width: number;
  height: number;
}

/** A page says that it has loaded a little before its card has settled. */
const STAY = 2000;
const FADE = 300;

/** Hides a page until its card stands. */
export function PageCover({ isLoading, width, height }: Props) {
  const [isGone, setIsGone] = useState(false);

  useEffect(() => {
    setIsGone(false);
    if (isLoading) return;
    const timer = setTimeout(() => setIsGone(true), STAY + FADE);
    return () => clearTimeout(timer);
  }, [isLoading]);

  if (isGone && !isLoading) return null;
  return (
    <Animated.View
      // Anew for a page that loads again: on Android a view keeps the look in which an animation has left it.
      key={isLoading ? 'covering' : 'leaving'}
      style={[styles.cover, { width: width + 4, height }, !isLoading && leaving]}
      pointerEvents={isLoading ? 'auto' : 'none'}
    >
      <Spinner size={24} />
    </Animated.View>
  );
}

const leaving = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDelay: STAY,
  animationDuration: FADE,
  animationFillMode: 'both',
} as const;

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.darkerPurple,
    zIndex: 10,
  },
});
