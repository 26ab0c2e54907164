import { StyleSheet, View } from 'react-native';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { imageSourceFromList } from '@/components/ui/images';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { CircuitStage } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { StageRewards } from '../circuits/StageRewards';
import { progressOf } from '../circuits/stages';
import { GAP } from './StageTeamItem';
import { claimStageRewards } from './slice';

interface Props {
  circuitId: number;
  stage: CircuitStage;
}

export function StageBox({ circuitId, stage }: Props) {
  const dispatch = useAppDispatch();
  const isClaiming = useAppSelector(({ screens }) => screens.game.SelectPVECircuitStage.loading > 0);
  const { completed, isClaimed } = stage;
  const green = completed && styles.greenLabel;
  return (
    <View style={[styles.box, completed && styles.greenBackground]}>
      <View style={styles.row}>
        <View style={[styles.side, completed && styles.greenBackground]}>
          <PlatformImage
            source={imageSourceFromList(stage.images, { name: 'badge' })}
            contentFit="contain"
            style={styles.badge}
          />
        </View>
        <View style={styles.words}>
          <Text style={[texts.label, green]}>OBJECTIVE</Text>
          <Text style={texts.name}>{stage.objective}</Text>
        </View>
        <View style={styles.circle}>
          <CompletionCircle percentage={progressOf(stage).percentage} size={40} width={2} />
        </View>
      </View>
      <View style={[styles.row, styles.reward]}>
        <StageRewards stage={stage} style={styles.words}>
          <Text style={[texts.label, green]}>REWARD</Text>
        </StageRewards>
        {completed && isClaimed && <Text style={styles.claimed}>✓ CLAIMED</Text>}
        {completed && !isClaimed && (
          <PillButton
            look="success"
            label="COLLECT"
            loading={isClaiming}
            onPress={() => dispatch(claimStageRewards({ circuitId, stageId: stage.id }))}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    marginHorizontal: GAP / 2,
    marginBottom: space.l,
    overflow: 'hidden',
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  greenBackground: { backgroundColor: colors.darkGreen10 },
  greenLabel: { color: colors.darkGreen50 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  side: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.m,
    backgroundColor: colors.lightPurple,
  },
  badge: { width: 40, height: 40 },
  words: { flex: 1 },
  circle: { paddingRight: space.m },
  reward: { minHeight: 56, paddingVertical: space.s, paddingHorizontal: space.m },
  claimed: { ...texts.button, color: colors.darkGreen },
});
