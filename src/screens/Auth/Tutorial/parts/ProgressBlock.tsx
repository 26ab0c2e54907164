/*
 * Shows the script's progress title above a bar that takes its value from `afterFirstPack`, so the
 * block suits the time between the two packs, not later steps.
 */
import { StyleSheet, View } from 'react-native';
import { space, texts } from '@/theme/scale';
import type { TutorialScript } from '../script';
import { ProgressBar } from './ProgressBar';
import { ScriptText } from './ScriptText';

export const ProgressBlock = ({ script }: { script: TutorialScript }) => (
  <View style={styles.block}>
    <ScriptText text={script.texts.progress} style={styles.title} />
    <ProgressBar progress={script.progress.afterFirstPack} unit="%" />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: space.m },
  title: { ...texts.section, textAlign: 'center' },
});
