import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

interface Props {
  /** What the item needs. */
  height: number;
  children: ReactNode;
}

/** Takes the height that the screen leaves, and draws the item smaller where that is too little. */
export function FittedItem({ height, children }: Props) {
  const room = useSharedValue(height);
  const fitted = useAnimatedStyle(() => ({ transform: [{ scale: Math.min(1, room.get() / height) }] }));
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => room.set(nativeEvent.layout.height)}>
      <Animated.View style={fitted}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
