import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';

interface Props {
  /** Diameter, in points. */
  size: number;
  /** SVG elements, in a coordinate system of 100 by 100. */
  children: ReactNode;
}

/**
 * Phones take long to render SVGs that are larger than the screen. The lights are soft enough to be rendered at half
 * their size and scaled up.
 */
const SCALE = Platform.OS === 'web' ? 1 : 2;

export function LightCanvas({ size, children }: Props) {
  const side = size / SCALE;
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
  stretched: { transformOrigin: 'top left', transform: [{ scale: SCALE }] },
});
