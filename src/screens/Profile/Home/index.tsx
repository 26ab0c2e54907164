import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { flagOf } from '@/components/cards/faces/flag';
import { growIn } from '@/components/ui/entrances';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { OwnUser } from '@/data/records';
import { useIsShown } from '@/navigation/navigator';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { LeaderboardExcerpt } from './LeaderboardExcerpt';
import { OverallStats } from './OverallStats';
import { ownRow } from './ownRow';
import { SeasonLeaderboards } from './SeasonLeaderboards';
import { fetchProfileData, fetchRegionalLeaderboardAroundUser, type RowsAroundUser } from './slice';

export default function OwnStats() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ auth }) => auth.user);
  const overall = useAppSelector(({ screens }) => screens.profile.Home.categoryLeaderboardAroundUser);
  const isLoading = useAppSelector(({ screens }) => screens.profile.Home.loading > 0);

  // After a category switch, the new category's seasons load a little later. Request the leaderboards again then.
  const boards = useAppSelector(({ app }) => [app.category, ...(app.settings.seasons ?? [])].join());

  // Before the first request, missing data isn't an error.
  const [requested, setRequested] = useState<string>();
  // Refetch when the user returns to this screen: buying or selling something in the meantime may change their ranks.
  const isShown = useIsShown();
  useEffect(() => {
    if (!isShown) return;
    dispatch(fetchProfileData());
    setRequested(boards);
  }, [dispatch, boards, isShown]);

  if (!user) return null;
  return (
    <LoadedContent
      data={overall}
      isLoading={isLoading || requested !== boards}
      error={!overall}
      onRetry={() => dispatch(fetchProfileData())}
    >
      {(rows) => <Stats user={user} overall={rows} />}
    </LoadedContent>
  );
}

function Stats({ user, overall }: { user: OwnUser; overall: RowsAroundUser }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Animated.View style={[styles.page, growIn(250)]}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: space.xl + bottom }]}>
        <PageSection title="My Overall Stats" titleTranslationKey="label_categoryProgress">
          <OverallStats own={ownRow(overall, user.id)} />
        </PageSection>
        <PageSection title="Season Leaderboards" titleTranslationKey="label_seasonLeaderboard">
          <SeasonLeaderboards userId={user.id} />
        </PageSection>
        <PageSection title="Category Leaderboard" titleTranslationKey="label_categoryLeaderboard">
          <LeaderboardExcerpt type="global" rows={overall} userId={user.id} />
        </PageSection>
        <PageSection
          title="Regional Leaderboard"
          titleTranslationKey="label_regionalLeaderboard"
          mark={user.country && <PlatformImage source={flagOf(user.country)} style={styles.flag} />}
        >
          <RegionalLeaderboard user={user} />
        </PageSection>
      </ScrollView>
    </Animated.View>
  );
}

function RegionalLeaderboard({ user }: { user: OwnUser }) {
  const dispatch = useAppDispatch();
  const rows = useAppSelector(({ screens }) => screens.profile.Home.regionalLeaderboardAroundUser);
  const isLoading = useAppSelector(({ screens }) => screens.profile.Home.loading > 0);
  if (!user.country) {
    return (
      <TranslatedText translationKey="label_noCountry" multiline style={texts.body}>
        Your account has no country yet, so there’s no regional leaderboard to show.
      </TranslatedText>
    );
  }
  return (
    <LoadedContent
      data={rows}
      isLoading={isLoading}
      error={!rows}
      onRetry={() => dispatch(fetchRegionalLeaderboardAroundUser())}
    >
      {(loaded) => <LeaderboardExcerpt type="regional" rows={loaded} userId={user.id} />}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: space.xl, paddingTop: space.page },
  flag: { width: 24, height: 16, borderRadius: 2 },
});
