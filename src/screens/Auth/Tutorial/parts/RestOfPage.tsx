import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  /** Its full size. */
  width: number;
  height: number;
  children: ReactNode;
}

/** A picture's place: as high as the page's words leave it, so that nobody has to scroll for what is below. */
export const RestOfPage = ({ width, height, children }: Props) => (
  <View style={styles.rest}>
    <View style={[styles.picture, { maxHeight: height, aspectRatio: width / height }]}>{children}</View>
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
  picture: { flex: 1 },
});
