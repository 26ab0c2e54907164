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

/** A picture leaves this much of its edge clear, where nothing must look out from under it. */
const INSET = 2;

/** Where a picture of the tile's size lies in `WaitingFrame`. */
export const OVER_FRAME = { position: 'absolute', left: -INSET - 1, top: -INSET - 1 } as const;

/** The same around a picture that is on its way, which hides it once it has come. */
export const WaitingFrame = ({ width, height, style, ...frame }: Props) => (
  <TileFrame
    {...frame}
    width={width - 2 * INSET}
    height={height - 2 * INSET}
    style={[styles.waiting, style]}
  />
);

const styles = StyleSheet.create({
  frame: { borderWidth: 1, backgroundColor: colors.darkerPurple },
  waiting: { margin: INSET, alignItems: 'center', justifyContent: 'center' },
});
