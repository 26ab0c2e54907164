import { StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { space } from '@/theme/scale';
import { ColumnHeaders } from './ColumnHeaders';
import { ownRow } from './ownRow';
import { SeasonLeaderboardRow } from './SeasonLeaderboardRow';
import { fetchCategorySeasonLeaderboards } from './slice';

export function SeasonLeaderboards({ userId }: { userId: number }) {
  const dispatch = useAppDispatch();
  const seasons = useAppSelector(({ app }) => app.settings.seasons)?.map(String) ?? [];
  const boards = useAppSelector(({ screens }) => screens.profile.Home.categoryLeaderboards);
  const isLoading = useAppSelector(({ screens }) => screens.profile.Home.loading > 0);
  const isIncomplete = seasons.some((season) => !boards[season]);
  return (
    <View style={styles.rows}>
      <ColumnHeaders of="seasons" />
      {seasons.map((season, index) => (
        <SeasonLeaderboardRow
          key={season}
          season={season}
          own={ownRow(boards[season], userId)}
          isLoading={isLoading && !boards[season]}
          index={index}
        />
      ))}
      {isIncomplete && !isLoading && (
        <LoadFailure onRetry={() => dispatch(fetchCategorySeasonLeaderboards())} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: space.xs } });
