import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { VectorAnimationProps } from './VectorAnimation';

/** Loaded only with the first animation, because the player is large. */
const Player = lazy(() => import('./VectorAnimationPlayer'));

export function VectorAnimation({ style, ...animation }: VectorAnimationProps) {
  return (
    <View style={style}>
      <Suspense fallback={null}>
        <Player {...animation} />
      </Suspense>
    </View>
  );
}
