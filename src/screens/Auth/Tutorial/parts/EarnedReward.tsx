/*
 * Lays out a reward next to its two texts: the caller's picture in a fixed square, then the kind
 * above the name. Both boxes have fixed widths, so a long name wraps within 175 points instead of
 * pushing the picture aside.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import type { TutorialText } from '../script';
import { ScriptText } from './ScriptText';

interface Props {
  kind: TutorialText;
  name: TutorialText;
  children: ReactNode;
}

export const EarnedReward = ({ kind, name, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.image}>{children}</View>
    <View style={styles.texts}>
      <ScriptText text={kind} style={texts.label} />
      <ScriptText text={name} style={texts.heading} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: space.l },
  image: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
  texts: { width: 175 },
});
