import completeAnimation from '@assets/animations/complete.json';
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { PillLabel } from '@/components/ui/PillButton';
import { percentageOf } from '@/data/format/percentageOf';
import type { Achievement } from '@/data/records';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightMedium } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

interface Props {
  item: Achievement;
  isCollecting: boolean;
  handlePress: () => void;
}

export function QuestBlockItem({ item: { title, progress }, isCollecting, handlePress }: Props) {
  const { min, max, claimAvailable } = progress;
  const percentage = percentageOf(min, max);
  return (
    <Panel
      busy={claimAvailable && isCollecting}
      accessibilityLabel={
        claimAvailable ? `${t('button_claim', 'CLAIM')} ${title}` : `${title}, ${percentage}%`
      }
      onPress={handlePress}
      style={[styles.box, claimAvailable && styles.doneBox]}
    >
      {claimAvailable && <VectorAnimation source={completeAnimation} loop style={styles.animation} />}
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text style={[styles.status, claimAvailable && styles.doneStatus]}>
          {claimAvailable ? 'Complete' : 'In Progress'}
        </Text>
      </View>
      {claimAvailable ? (
        <PillLabel look="reward" label="CLAIM" translationKey="button_claim" />
      ) : (
        <Text style={styles.percentage}>{percentage}%</Text>
      )}
      {!claimAvailable && (
        <View style={styles.track}>
          <View style={[styles.progress, { width: `${percentage}%` }]} />
        </View>
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.s, paddingBottom: 26 },
  doneBox: { paddingTop: 4, paddingBottom: 4, backgroundColor: colors.positive20 },
  animation: { width: 40, height: 40 },
  words: { flex: 1 },
  title: { ...fontNumberBold(), fontSize: 12, lineHeight: 18, color: colors.white },
  status: { ...texts.label, ...fontWeightMedium() },
  doneStatus: { color: colors.positive70 },
  percentage: {
    ...fontNumberBold(),
    paddingHorizontal: space.s,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: colors.darkPurple,
    color: colors.white,
    fontSize: 12,
    lineHeight: 20,
  },
  track: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    left: 16,
    height: 4,
    borderRadius: corner.round,
    backgroundColor: colors.darkerPurple,
  },
  progress: { top: -2, height: 8, borderRadius: corner.round, backgroundColor: colors.darkPink },
});
