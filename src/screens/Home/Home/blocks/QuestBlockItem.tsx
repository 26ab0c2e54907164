import completeAnimation from '@assets/animations/complete.json';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PillButton } from '@/components/ui/PillButton';
import type { Achievement } from '@/data/records';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightMedium } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

interface Props {
  item: Achievement;
  /** Opens the reward when it waits, else the quests. */
  handlePress: () => void;
}

export function QuestBlockItem({ item, handlePress }: Props) {
  const { min, max, claimAvailable } = item.progress;
  const percentage = Math.floor((min / max) * 100) || 0;

  if (!claimAvailable) {
    return (
      <DebouncedButton
        accessibilityLabel={`${item.title}, ${percentage}%`}
        onPress={handlePress}
        style={styles.box}
      >
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.title}>
            {item.title}
          </Text>
          <Text style={styles.status}>In Progress</Text>
        </View>
        <Text style={styles.percentage}>{percentage}%</Text>
        <View style={styles.track}>
          <View style={[styles.progress, { width: `${percentage}%` }]} />
        </View>
      </DebouncedButton>
    );
  }
  return (
    <View style={[styles.box, styles.doneBox]}>
      <VectorAnimation source={completeAnimation} loop style={styles.animation} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.title}>
          {item.title}
        </Text>
        <Text style={[styles.status, styles.doneStatus]}>Complete</Text>
      </View>
      <PillButton
        label="CLAIM"
        translationKey="button_claim"
        look="reward"
        size="small"
        accessibilityLabel={`${t('button_claim', 'CLAIM')} ${item.title}`}
        onPress={handlePress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingTop: 12,
    paddingBottom: 26,
    borderRadius: 8,
    backgroundColor: colors.midPurple,
  },
  doneBox: { paddingTop: 4, paddingBottom: 4, backgroundColor: colors.positive20 },
  animation: { width: 40, height: 40, marginRight: 8 },
  words: { flex: 1, marginRight: 8 },
  title: { color: colors.white, fontSize: 12, ...fontNumberBold() },
  status: { fontSize: 10, textTransform: 'uppercase', ...fontWeightMedium() },
  doneStatus: { color: colors.positive70 },
  percentage: {
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: colors.darkPurple,
    color: colors.white,
    fontSize: 12,
    lineHeight: 20,
    ...fontNumberBold(),
  },
  track: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    left: 16,
    height: 4,
    borderRadius: 6,
    backgroundColor: colors.darkerPurple,
  },
  progress: { top: -2, height: 8, borderRadius: 4, backgroundColor: colors.darkPink },
});
