import giftIcon from '@assets/images/icons/gift_received_icon.png';
import lockIcon from '@assets/images/icons/lock_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Chevron } from '@/components/ui/Chevron';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { imageSourceFromList } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CircuitStage } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { StageRewards } from '../circuits/StageRewards';
import { progressOf } from '../circuits/stages';

interface Props {
  stage: CircuitStage;
  previous: CircuitStage | undefined;
  onPress: () => void;
}

export function StageRow({ stage, previous, onPress }: Props) {
  const { name, images, completed, isClaimed } = stage;
  const isLocked = previous !== undefined && !previous.completed;
  const isClaimable = completed && !isClaimed;
  const { beaten, total, percentage } = progressOf(stage);
  return (
    <Panel
      disabled={isLocked}
      onPress={onPress}
      style={[styles.row, completed && styles.completedRow, isLocked && styles.lockedRow]}
    >
      <PlatformImage
        source={imageSourceFromList(images, { name: 'badge' }, true)}
        contentFit="contain"
        style={styles.badge}
      />
      <View style={styles.words}>
        <Text numberOfLines={2} style={texts.name}>
          {name}
        </Text>
        <StageRewards stage={stage}>
          <Text style={[styles.label, completed && styles.completedLabel]}>REWARD</Text>
        </StageRewards>
      </View>
      <View style={styles.progress}>
        <Text
          style={[
            styles.count,
            completed && styles.completedCount,
            isClaimable && styles.claimableCount,
            isLocked && styles.lockedCount,
          ]}
        >{`${beaten}/${total}`}</Text>
        {isClaimable && (
          <Animated.View style={PULSE}>
            {/* `PrintedText` ignores the phone's font size: larger text would leave no space for the name. */}
            <PrintedText style={styles.available}>{'REWARD\nAVAILABLE'}</PrintedText>
          </Animated.View>
        )}
      </View>
      <View style={styles.circle}>
        {previous && (
          <View
            style={[
              styles.line,
              previous.completed && { backgroundColor: colors.darkPink },
              completed && { backgroundColor: colors.darkGreen },
            ]}
          />
        )}
        <CompletionCircle
          // `CompletionCircle` only rerenders for a new percentage. With a new key, it also updates the label.
          key={String(isLocked)}
          percentage={percentage}
          label={isLocked && beaten === 0 ? ' ' : undefined}
          size={36}
          width={2}
          fontSize={10}
          rotation={357}
        />
        {isClaimable && <CircleIcon icon={giftIcon} isPulsing />}
        {isLocked && <CircleIcon icon={lockIcon} />}
      </View>
      <View style={[styles.more, completed && styles.completedMore]}>
        <Chevron style={[styles.chevron, completed && styles.completedChevron]} />
      </View>
    </Panel>
  );
}

const CircleIcon = ({ icon, isPulsing = false }: { icon: number; isPulsing?: boolean }) => (
  <Animated.View style={[styles.iconDisc, isPulsing && [styles.pulsingDisc, PULSE]]}>
    <PlatformImage
      source={icon}
      contentFit="contain"
      tintColor={isPulsing ? colors.white : colors.darkPink}
      style={styles.icon}
    />
  </Animated.View>
);

const PULSE = {
  animationName: { from: { transform: [{ scale: 0.94 }] }, to: { transform: [{ scale: 1.06 }] } },
  animationDuration: 700,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    gap: space.s,
    marginBottom: space.s,
    padding: 0,
    paddingLeft: space.s,
    // The line to the circle above extends beyond the row.
    overflow: 'visible',
  },
  completedRow: { backgroundColor: colors.darkGreen10 },
  lockedRow: { opacity: 0.5 },
  badge: { width: 36, height: 36 },
  words: { flex: 1, gap: 2, paddingVertical: space.s },
  label: texts.label,
  completedLabel: { color: colors.darkGreen50 },
  progress: { alignItems: 'flex-end' },
  count: { color: colors.white, fontFamily: 'Russo One', fontSize: 16 },
  completedCount: { color: colors.darkGreen },
  claimableCount: { color: colors.white },
  lockedCount: { color: colors.inactive },
  available: { ...texts.label, lineHeight: 11, color: colors.darkGreen, textAlign: 'right' },
  circle: { width: 36, height: 36 },
  line: {
    position: 'absolute',
    bottom: 36,
    left: 17,
    width: 2,
    height: 32,
    backgroundColor: colors.darkPink20,
  },
  iconDisc: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  pulsingDisc: { borderRadius: corner.round, backgroundColor: colors.darkGreen },
  icon: { width: 18, height: 18 },
  more: {
    alignSelf: 'stretch',
    width: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: corner.card,
    borderBottomRightRadius: corner.card,
    backgroundColor: colors.lightPurple,
  },
  completedMore: { backgroundColor: colors.darkGreen10 },
  chevron: { width: 10, height: 10 },
  completedChevron: { tintColor: colors.darkGreen60 },
});
