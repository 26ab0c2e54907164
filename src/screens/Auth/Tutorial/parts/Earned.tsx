/*
 * Lays out a picture beside two lines of text, the kind above the name.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import type { TutorialText } from '../script';
import { Line } from './Line';

interface Props {
  kind: TutorialText;
  name: TutorialText;
  /** Its picture. */
  children: ReactNode;
}

/** Something that the tutorial has brought. */
export const Earned = ({ kind, name, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.picture}>{children}</View>
    <View style={styles.words}>
      <Line of={kind} style={texts.label} />
      <Line of={name} style={texts.heading} />
    </View>
  </View>
);

/**
 * Picture and words have fixed widths, so rows stacked below each other line up although each is
 * centered by itself. Longer words have to fit into 175 points.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: space.l },
  picture: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
  words: { width: 175 },
});
