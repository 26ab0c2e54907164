import completeAnimation from '@assets/animations/complete.json';
import confettiIcon from '@assets/images/icons/confetti.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Achievement } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold, fontWeightMedium, fontWeightSemiBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { RewardRow } from '../RewardRow';
import { AchievementStars } from './AchievementStars';
import { groundOf, isDone } from './levelColors';
import { ProgressTrack } from './ProgressTrack';

interface Props {
  item: Achievement;
  /** When the quest's round ends. */
  remaining?: string;
  /** Opens the reward. */
  handlePress?: () => void;
}

export function AchievementListItem({ item, remaining, handlePress }: Props) {
  const { progress, completed, singleTier } = item;
  const { claimAvailable, currentLevel, completedTier } = progress;
  const isOver = Boolean(completed) && !claimAvailable;
  return (
    <LinearGradient
      colors={[...groundOf(item)]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.box}
    >
      <View style={styles.top}>
        {!singleTier && !isOver && (
          <View style={styles.level}>
            <Text style={styles.levelLabel}>LVL</Text>
            <Text style={styles.levelNumber}>{currentLevel}</Text>
          </View>
        )}
        {isOver ? (
          <VectorAnimation source={completeAnimation} speed={0.8} style={styles.animation} />
        ) : (
          <AchievementStars level={completedTier} singleTier={singleTier} />
        )}
        <View style={styles.words}>
          <Text numberOfLines={1} style={styles.title}>
            {item.title}
          </Text>
          <Text style={[styles.description, isDone(item) && styles.doneDescription]}>{item.description}</Text>
        </View>
      </View>
      {!isDone(item) && <ProgressTrack quest={item} />}
      <View style={styles.rewards}>
        <TranslatedText translationKey="label_reward" style={styles.rewardLabel}>
          REWARD
        </TranslatedText>
        <View style={styles.rewardList}>
          <RewardRow quest={item} size={11} />
        </View>
        {claimAvailable && (
          <DebouncedButton
            accessibilityLabel={`${t('button_claim', 'CLAIM')} ${item.title}`}
            onPress={handlePress}
            style={styles.claim}
          >
            <TranslatedText translationKey="button_claim" style={styles.claimLabel}>
              CLAIM
            </TranslatedText>
          </DebouncedButton>
        )}
        {completed && !remaining && <CompletedOn date={completed} />}
      </View>
      {claimAvailable && <ProgressTrack quest={item} />}
    </LinearGradient>
  );
}

const CompletedOn = ({ date }: { date: string }) => (
  <View style={styles.completed}>
    <View style={styles.completedWords}>
      <TranslatedText translationKey="button_complete" style={styles.completeLabel}>
        COMPLETE
      </TranslatedText>
      <Text style={styles.date}>{formatDate(date, 'MMM DD YYYY')}</Text>
    </View>
    <PlatformImage source={confettiIcon} contentFit="contain" style={styles.confetti} />
  </View>
);

const styles = StyleSheet.create({
  box: { marginTop: 12, marginHorizontal: 12, padding: 12, borderRadius: 8 },
  top: { flexDirection: 'row', alignItems: 'center' },
  level: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.transwhite05,
  },
  levelLabel: { color: colors.transwhite60, fontSize: 11, lineHeight: 13 },
  levelNumber: { color: colors.white, fontSize: 18, lineHeight: 21, ...fontWeightBold() },
  animation: { width: 38, height: 38, marginRight: 8 },
  words: { flex: 1 },
  title: { color: colors.white, fontSize: 14, ...fontWeightBold() },
  description: { color: colors.transwhite60, fontSize: 12, ...fontWeightMedium() },
  doneDescription: { color: colors.darkGreen },
  rewards: { minHeight: 26, flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  rewardLabel: { color: colors.white, fontSize: 10, ...fontWeightSemiBold() },
  rewardList: { flex: 1, marginHorizontal: 8 },
  claim: {
    height: 26,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: colors.positive70,
  },
  claimLabel: { color: colors.white, fontSize: 11, ...fontWeightBold() },
  completed: { flexDirection: 'row', alignItems: 'center', gap: 6, marginLeft: 8 },
  completedWords: { alignItems: 'flex-end' },
  completeLabel: { color: colors.white, fontSize: 10, ...fontNumberBold() },
  date: { fontSize: 9, textTransform: 'uppercase' },
  confetti: { width: 18, height: 18 },
});
