import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import type { TutorialScript } from '../script';
import { Line } from './Line';
import { ProgressBar } from './ProgressBar';

/** How far the first pack has brought the collection. */
export const ProgressBlock = ({ script }: { script: TutorialScript }) => (
  <View style={styles.block}>
    <Line of={script.texts.progress} style={styles.title} />
    <ProgressBar progress={script.progress.afterFirstPack} unit="%" />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: space.m },
  title: { ...texts.section, textAlign: 'center' },
});
