import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

interface Props {
  /** Determines the color of the frame. */
  template?: CardTemplate;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function TileFrame({ template, width, height, style, children }: Props) {
  const borderColor = template?.treatment?.accentColor ?? colors.inactive;
  // Matches the corners of the frames in card images.
  const borderRadius = width * 0.055;
  return <View style={[styles.frame, { width, height, borderColor, borderRadius }, style]}>{children}</View>;
}

/** Width of the transparent margin around a card's image, where anything behind the image is visible. */
const imageMargin = (width: number) => Math.max(2, 0.012 * width);

/** Position of an image inside `WaitingFrame`, so that it covers the whole tile. */
export function imagePosition(width: number) {
  const edge = -imageMargin(width) - 1;
  return { position: 'absolute', left: edge, top: edge } as const;
}

/** The frame of a card whose image is loading. Slightly smaller than the tile, so that the image will hide it. */
export function WaitingFrame({ width, height, style, ...frame }: Props) {
  const margin = imageMargin(width);
  return (
    <TileFrame
      {...frame}
      width={width - 2 * margin}
      height={height - 2 * margin}
      style={[styles.waiting, { margin }, style]}
    />
  );
}

const styles = StyleSheet.create({
  frame: { borderWidth: 1, backgroundColor: colors.darkerPurple },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
