import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { ModalLayout } from './types';

interface Props extends Pick<ModalLayout, 'presentation' | 'animation'> {
  children: ReactNode;
}

/** What a modal's stack stands on. The browser's stack has no transitions, so a fade is made here. */
export function ModalGround({ animation, children }: Props) {
  return (
    <Animated.View entering={animation === 'fade' ? FadeIn.duration(250) : undefined} style={styles.ground}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
});
