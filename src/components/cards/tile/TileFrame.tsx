import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';

interface Props {
  /** Its tier gives the frame its colour. */
  template?: CardTemplate;
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The thin frame of a card whose picture isn't there. */
export function TileFrame({ template, width, height, style, children }: Props) {
  const borderColor = template?.treatment?.accentColor ?? colors.inactive;
  // As round as the cards' own frames.
  const borderRadius = width * 0.055;
  return <View style={[styles.frame, { width, height, borderColor, borderRadius }, style]}>{children}</View>;
}

/** A picture leaves a hundredth of its width clear at its edge, where nothing must look out from under it. */
const insetOf = (width: number) => Math.max(2, 0.012 * width);

/** Where a picture as wide as the tile lies in `WaitingFrame`. */
export function overFrame(width: number) {
  const edge = -insetOf(width) - 1;
  return { position: 'absolute', left: edge, top: edge } as const;
}

/** The same around a picture that is on its way, which hides it once it has come. */
export function WaitingFrame({ width, height, style, ...frame }: Props) {
  const margin = insetOf(width);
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
