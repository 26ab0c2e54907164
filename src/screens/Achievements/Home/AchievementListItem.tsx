/*
 * Draws one quest as a card whose layout follows from its state: in progress, with a reward to
 * claim, or over. The state is worked out from the quest on each render, and the card keeps none
 * of its own. Pressing CLAIM only calls `handlePress`; what happens next is up to the parent. The
 * stars, the reward row, the progress bar and the background colors each derive their look from
 * the same quest.
 */
import completeAnimation from '@assets/animations/complete.json';
import confettiIcon from '@assets/images/icons/confetti.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { isDone } from '@/data/achievements/selections';
import type { Achievement } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import {
  fontNumberBold,
  fontWeightBold,
  fontWeightMedium,
  fontWeightRegular,
  fontWeightSemiBold,
} from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { RewardRow } from '../RewardRow';
import { AchievementStars } from './AchievementStars';
import { backgroundColorsOf } from './levelColors';
import { QuestProgressBar } from './QuestProgressBar';

interface Props {
  item: Achievement;
  /** When the quest resets. Only for daily and weekly quests. */
  remaining?: string;
  /**
   * Runs when CLAIM is pressed. The rest of the card doesn't respond to touch, so this isn't
   * called for a quest without a reward to claim.
   */
  handlePress?: () => void;
}

/**
 * The text of `remaining` isn't displayed; it only decides whether a completed quest shows its
 * completion date. An empty string counts as absent: `QuestList` passes '' for quests that never
 * reset, and these get the date, while a daily quest with a reset time doesn't.
 */
export function AchievementListItem({ item, remaining, handlePress }: Props) {
  const { progress, completed, singleTier } = item;
  const { claimAvailable, currentLevel, completedTier } = progress;
  // A completed quest with an unclaimed reward isn't over yet: it keeps its stars and, unless it
  // has a single tier, its level. Once the reward has been claimed, `claimAvailable` is false, the
  // animation replaces the stars and the level box disappears.
  const isOver = Boolean(completed) && !claimAvailable;
  // The progress bar has two possible places: above the reward while `isDone` is false, and at the
  // bottom while a reward can be claimed. The two checks are separate, so a change to `isDone` can
  // make the bar appear twice or not at all. The accessibility label of CLAIM includes the quest's
  // title, because several cards can show the same button; the tests find the button by that name
  // too.
  return (
    <LinearGradient
      colors={[...backgroundColorsOf(item)]}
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
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.title}>
            {item.title}
          </Text>
          <Text style={[styles.description, isDone(item) && styles.doneDescription]}>{item.description}</Text>
        </View>
      </View>
      {!isDone(item) && <QuestProgressBar quest={item} />}
      <View style={styles.bottom}>
        <View style={styles.rewards}>
          <TranslatedText translationKey="label_reward" style={styles.rewardLabel}>
            REWARD
          </TranslatedText>
          <RewardRow quest={item} size={11} />
        </View>
        {claimAvailable && (
          <PillButton
            label="CLAIM"
            translationKey="button_claim"
            look="reward"
            size="small"
            accessibilityLabel={`${t('button_claim', 'CLAIM')} ${item.title}`}
            onPress={handlePress}
          />
        )}
        {completed && !remaining && <CompletedOn date={completed} />}
      </View>
      {claimAvailable && <QuestProgressBar quest={item} />}
    </LinearGradient>
  );
}

/**
 * Rendered only if the quest has a completion date, so `formatDate` doesn't get a missing or empty
 * one.
 */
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

/**
 * In the bottom row, the automatic right margin of `rewards` pushes the button or the date to the
 * right edge. If they don't fit, they wrap, and `flex-end` keeps them on the right there too. The
 * animation is 38 wide with margins of 4, so it takes up 46, the same as a star with 30 and
 * margins of 8; change both together.
 */
const styles = StyleSheet.create({
  box: { marginTop: space.m, marginHorizontal: space.m, padding: space.m, borderRadius: corner.inner },
  top: { flexDirection: 'row', alignItems: 'center' },
  level: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.inner,
    backgroundColor: colors.transwhite05,
  },
  levelLabel: { ...texts.note, lineHeight: 13, color: colors.transwhite60 },
  levelNumber: { ...texts.heading, ...fontWeightBold(), lineHeight: 21 },
  // Takes up as much space as the stars that it replaces.
  animation: { width: 38, height: 38, margin: 4 },
  texts: { flex: 1 },
  title: texts.name,
  description: { ...fontWeightMedium(), fontSize: 12, lineHeight: 16, color: colors.transwhite60 },
  doneDescription: { color: colors.darkGreen },
  bottom: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
    marginTop: space.s,
  },
  rewards: {
    minHeight: 26,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    marginRight: 'auto',
  },
  rewardLabel: { ...texts.label, ...fontWeightSemiBold(), color: colors.white },
  completed: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  completedWords: { alignItems: 'flex-end' },
  completeLabel: { ...texts.label, ...fontNumberBold(), color: colors.white },
  date: { ...texts.label, ...fontWeightRegular() },
  confetti: { width: 18, height: 18 },
});
