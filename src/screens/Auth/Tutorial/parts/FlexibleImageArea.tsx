import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  /** Size of the image if there is enough room, in points. */
  width: number;
  height: number;
  children: ReactNode;
}

/** Shrinks an image to the height that the page's texts leave free, so that most users don't have to scroll. */
export const FlexibleImageArea = ({ width, height, children }: Props) => (
  <View style={styles.rest}>
    <View style={[styles.image, { maxHeight: height, aspectRatio: width / height }]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  rest: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    minHeight: 170,
    alignItems: 'center',
    justifyContent: 'center',
  },
  image: { flex: 1 },
});
