import { StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/components/leaderboards/ProgressBar';
import { Chevron } from '@/components/ui/Chevron';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { Spinner } from '@/components/ui/Spinner';
import { seasonOf } from '@/data/format/seasons';
import type { LeaderboardListEntry } from '@/data/records';
import { openSeasonLeaderboard } from '@/routes/leaderboard';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { progressOf } from './ownRow';
import { RankPill } from './RankPill';

interface Props {
  season: string;
  own: LeaderboardListEntry | undefined;
  isLoading: boolean;
  index: number;
}

export function SeasonLeaderboardRow({ season, own, isLoading, index }: Props) {
  const { name } = seasonOf(season);
  const [first, second] = name.split(' ');
  const progress = own ? progressOf(own) : 0;
  const score = own && Math.round(10 * (own.score ?? 0));
  return (
    <DebouncedButton onPress={() => openSeasonLeaderboard(season, name)} style={styles.row}>
      <ProgressBar share={progress} index={index} />
      <RankPill style={styles.rank}>
        <Figure value={own?.rank} isLoading={isLoading} />
      </RankPill>
      <View style={styles.season}>
        <Text numberOfLines={1} style={styles.firstWord}>
          {first}
        </Text>
        <Text numberOfLines={1} style={styles.secondWord}>
          {second}
        </Text>
      </View>
      <View style={styles.progress}>
        <Figure value={`${progress}%`} />
      </View>
      <View style={styles.score}>
        <Figure value={score ? score.toLocaleString() : undefined} isLoading={isLoading} />
      </View>
      <Chevron />
    </DebouncedButton>
  );
}

const Figure = ({ value, isLoading = false }: { value?: string | number; isLoading?: boolean }) =>
  value === undefined && isLoading ? (
    <Spinner size={16} color={colors.lighterPurple} />
  ) : (
    <Text style={texts.figure}>{value ?? '–'}</Text>
  );

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingRight: space.m,
    overflow: 'hidden',
    borderRadius: corner.round,
    backgroundColor: colors.darkPurple,
  },
  rank: { minWidth: 64, alignSelf: 'stretch' },
  season: { flex: 1, marginLeft: space.xs },
  firstWord: { ...fontWeightBold(), fontSize: 8, lineHeight: 12, textTransform: 'uppercase' },
  secondWord: {
    ...fontNumberBold(),
    fontSize: 10,
    lineHeight: 14,
    color: colors.white,
    textTransform: 'uppercase',
  },
  progress: { minWidth: 44, alignItems: 'flex-end' },
  score: { minWidth: 60, alignItems: 'flex-end' },
});
