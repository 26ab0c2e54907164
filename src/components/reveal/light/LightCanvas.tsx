import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';

interface Props {
  /** Diameter. */
  size: number;
  /** Drawn in a square of 100 by 100. */
  children: ReactNode;
}

/**
 * Phones paint SVG point by point, and a light is larger than the screen. It is soft enough to be painted at
 * half its size and stretched.
 */
const STRETCH = Platform.OS === 'web' ? 1 : 2;

export function LightCanvas({ size, children }: Props) {
  const side = size / STRETCH;
  return (
    <View style={{ width: size, height: size }}>
      <View style={[styles.stretched, { width: side, height: side }]}>
        <Svg width={side} height={side} viewBox="0 0 100 100">
          {children}
        </Svg>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stretched: { transformOrigin: 'top left', transform: [{ scale: STRETCH }] },
});
