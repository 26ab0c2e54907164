import trophyIcon from '@assets/images/icons/achievements_icon.png';
import checkIcon from '@assets/images/icons/verify_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { isDone } from '@/data/achievements/selections';
import type { Achievement } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightExtraBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { CollectButton } from './CollectButton';
import { QuestReward } from './QuestReward';
import { progressFraction } from './quests';

export function GameQuestRow({ quest }: { quest: Achievement }) {
  const { description, progress } = quest;
  const done = isDone(quest);
  return (
    <View style={[styles.row, done && styles.doneRow]}>
      <View style={styles.top}>
        <View style={[styles.disc, done && styles.doneDisc]}>
          <PlatformImage
            source={done ? checkIcon : trophyIcon}
            contentFit="contain"
            tintColor={done ? colors.darkGreen : colors.inactive}
            style={styles.icon}
          />
        </View>
        <Text style={styles.description}>{description}</Text>
        {progress.claimAvailable ? <CollectButton quest={quest} /> : <QuestReward quest={quest} />}
      </View>
      <View style={styles.bottom}>
        <View style={styles.track}>
          <View
            style={[
              styles.bar,
              {
                width: `${100 * progressFraction(quest)}%`,
                backgroundColor: done ? colors.darkGreen : colors.darkPink,
              },
            ]}
          />
        </View>
        <Text style={styles.count}>{`${progress.min}/${progress.max}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: space.m,
    marginBottom: space.m,
    padding: space.l,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  doneRow: { backgroundColor: colors.darkGreen20 },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.m,
  },
  disc: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.lightestPurple,
  },
  doneDisc: { backgroundColor: colors.darkGreen20 },
  icon: { width: 24, height: 24 },
  description: {
    ...fontWeightExtraBold(),
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 90,
    color: colors.white,
    fontSize: 16,
    lineHeight: 20,
  },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  track: {
    flex: 1,
    height: 6,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.lightestPurple,
  },
  bar: { height: 6, borderRadius: corner.round },
  count: { color: colors.white, fontFamily: 'Russo One', fontSize: 16 },
});
