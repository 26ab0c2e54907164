import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { getRosterOVRColor } from '@/components/rosters/rating';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { useTeam } from '@/data/queryHooks';
import type { PveRoster, Team } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { marksOf, type Opponent, seriesOf } from '../circuits/stages';
import { SeriesMarks } from './SeriesMarks';

/** Space between the tiles. Half of it is the side margin of each tile and of `StageBox`, so that they line up. */
export const GAP = space.m;

interface Props {
  opponent: Opponent;
  isStageComplete: boolean;
  goToSelectRoster: (roster: PveRoster, team: Team) => void;
}

/** A button to play against a team, even one that the user has already beaten. */
export function StageTeamItem({ opponent, isStageComplete, goToSelectRoster }: Props) {
  const { roster } = opponent;
  const { data: team } = useTeam({ categoryId: useCategoryId(), teamId: roster?.teamId });
  if (!roster) return null;
  const series = seriesOf(opponent, isStageComplete);
  const { rating = 0, level } = roster;
  return (
    <DebouncedButton
      accessibilityLabel={`${t('label_playAgainst', 'Play')} ${team?.name ?? roster.name}`}
      disabled={!team}
      onPress={() => team && goToSelectRoster(roster, team)}
      style={[styles.tile, series.isBeaten && styles.beaten]}
    >
      <View style={styles.top}>
        <PlatformImage
          source={imageSourceFromList(team?.images, { name: 'team_logo' }, true)}
          contentFit="contain"
          style={styles.logo}
        />
        <Text numberOfLines={1} style={texts.heading}>
          {team?.shortName ?? roster.shortName}
        </Text>
        <SeriesMarks marks={marksOf(series)} />
      </View>
      <View style={styles.bar}>
        <LinearGradient
          colors={[colors.midPurple, getRosterOVRColor(rating)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={styles.gradient}
        />
        <RosterLevelNotches rating={rating} rosterLevel={level} size={18} />
        <RosterRatingBadge rating={rating} rosterLevel={level} size={32} fontSize={14} />
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  tile: {
    marginHorizontal: GAP / 2,
    marginBottom: GAP,
    overflow: 'hidden',
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  beaten: { backgroundColor: colors.darkGreen10 },
  top: { alignItems: 'center', gap: space.s, paddingVertical: space.l, paddingHorizontal: space.s },
  logo: { width: 60, height: 60 },
  bar: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.s,
  },
  gradient: { ...StyleSheet.absoluteFill, opacity: 0.3 },
});
