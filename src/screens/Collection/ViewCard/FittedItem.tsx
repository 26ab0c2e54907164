import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

interface Props {
  /** Height of the item at its normal size. */
  height: number;
  children: ReactNode;
}

/** Fills the remaining height of the screen, and scales the item down if it doesn't fit. */
export function FittedItem({ height, children }: Props) {
  const availableHeight = useSharedValue(height);
  const fitted = useAnimatedStyle(() => ({
    transform: [{ scale: Math.min(1, availableHeight.get() / height) }],
  }));
  return (
    <View
      style={styles.container}
      onLayout={({ nativeEvent }) => availableHeight.set(nativeEvent.layout.height)}
    >
      <Animated.View style={fitted}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
});
