import { lazy, Suspense } from 'react';
import { View } from 'react-native';
import type { VectorAnimationProps } from './VectorAnimation';

/** Loaded with the first animation, since the player is as large as the rest of the app. */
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
