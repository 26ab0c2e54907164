import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface Props {
  isLoading: boolean;
  /** Milliseconds from the end of loading until the cover fades out, since the face still has to render. */
  delay: number;
  width: number;
  height: number;
  /** Called when the cover starts to fade out. */
  onReveal?: () => void;
  /** The image that covers the face. */
  children: ReactNode;
}

const FADE_TIME = 300;

export function FaceCover({ isLoading, delay, width, height, onReveal, children }: Props) {
  const [hasFaded, setHasFaded] = useState(false);
  const [loadCount, setLoadCount] = useState(0);

  useEffect(() => {
    if (isLoading) return;
    const revealTimer = setTimeout(() => onReveal?.(), delay);
    const removeTimer = setTimeout(() => setHasFaded(true), delay + FADE_TIME);
    return () => {
      clearTimeout(revealTimer);
      clearTimeout(removeTimer);
      setHasFaded(false);
      setLoadCount((count) => count + 1);
    };
  }, [isLoading]);

  if (hasFaded && !isLoading) return null;
  return (
    <Animated.View
      // If the face loads again, use a new view: on Android, the old one would stay transparent after its animation.
      key={loadCount}
      style={[styles.cover, { width, height }, !isLoading && { ...fadeOut, animationDelay: delay }]}
      pointerEvents={isLoading ? 'auto' : 'none'}
    >
      {children}
    </Animated.View>
  );
}

const fadeOut = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: FADE_TIME,
  animationFillMode: 'both',
} as const;

// Below a tile's label, badges and count, which have a higher `zIndex`.
const styles = StyleSheet.create({ cover: { position: 'absolute', zIndex: 8 } });
