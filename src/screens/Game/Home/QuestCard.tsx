import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { isDone } from '@/data/achievements/selections';
import { wholePercent } from '@/data/format/wholePercent';
import type { Achievement } from '@/data/records';
import { openGameAchievements } from '@/routes/game';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { CollectButton } from '../GameAchievements/CollectButton';
import { QuestReward } from '../GameAchievements/QuestReward';
import { progressFraction } from '../GameAchievements/quests';

export function QuestCard({ quest }: { quest: Achievement }) {
  const { description, progress } = quest;
  const done = isDone(quest);
  return (
    <View style={[styles.card, done && styles.doneCard]}>
      {!done && <View style={[styles.progress, { width: `${100 * progressFraction(quest)}%` }]} />}
      <DebouncedButton onPress={openGameAchievements} style={styles.quest}>
        <CompletionCircle
          percentage={wholePercent(progressFraction(quest))}
          size={30}
          width={3}
          fontSize={8}
        />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.description}>
            {description}
          </Text>
          {!progress.claimAvailable && (
            <View style={styles.bottom}>
              <Text
                style={[styles.count, done && styles.doneCount]}
              >{`${progress.min}/${progress.max}`}</Text>
              <QuestReward quest={quest} />
            </View>
          )}
        </View>
      </DebouncedButton>
      {progress.claimAvailable && <CollectButton quest={quest} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 180,
    minHeight: 84,
    justifyContent: 'center',
    gap: space.xs,
    padding: space.s,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.midPurple,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  doneCard: { borderColor: colors.darkGreen, backgroundColor: colors.darkGreen20 },
  progress: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.darkPink10 },
  quest: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { flex: 1, gap: space.xs },
  description: { ...fontNumberBold(), color: colors.white, fontSize: 10, lineHeight: 14 },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { ...texts.figure, color: colors.inactive },
  doneCount: { color: colors.white },
});
