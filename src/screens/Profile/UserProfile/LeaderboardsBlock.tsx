/*
 * Shows the user's own standing in two leaderboards, one tab each, as a row of labelled figures.
 * Each tab queries its rows and passes them to `OwnRow`, which finds the user's row and deals with
 * loading and failure. The tab's render function then turns that row into `Figure` elements, with
 * defaults for a user who isn't ranked.
 */
import rankIcon from '@assets/images/icons/rank_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { PageSection } from '@/components/ui/PageSection';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { TabbedView } from '@/components/ui/TabbedView';
import { useCategoryId } from '@/core/store';
import { useUserLeaderboard, useUserPveLeaderboard } from '@/data/queryHooks';
import type { User } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text, useFontScale } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

export function LeaderboardsBlock({ userId }: { userId: number }) {
  // A fixed part plus a part that grows with the text: 98 points at a font scale of 1, 124 at 1.5.
  // As the height doesn't depend on the content, the page doesn't jump when a tab changes or
  // finishes loading.
  const height = 46 + 52 * useFontScale();
  return (
    <PageSection title="Leaderboards" titleTranslationKey="label_leaderboards">
      <Panel style={[styles.panel, { height }]}>
        <TabbedView
          swipeEnabled={false}
          tabs={[
            {
              key: 'library',
              title: t('tabTitle_library', 'Library'),
              tab: () => <LibraryStanding userId={userId} />,
            },
            {
              key: 'pve',
              title: t('tabTitle_zarnPve', 'Zarn PVE'),
              tab: () => <PveStanding userId={userId} />,
            },
          ]}
        />
      </Panel>
    </PageSection>
  );
}

/**
 * Scores are shown times ten. A score of 300 with 40 cards gives a quality of 10 * 300 / 40 =
 * 75.00 and a score of 3,000. Without cards the quality is 0, which avoids dividing by zero. An
 * unranked user gets a dash for the rank and zeros for the rest.
 */
function LibraryStanding({ userId }: { userId: number }) {
  const rows = useUserLeaderboard(useCategoryId(), userId);
  return (
    <OwnRow rows={rows} userId={userId}>
      {({ rank, cardCount = 0, score = 0 }) => (
        <>
          <Figure translationKey="label_rank" label="RANK" value={rank ?? '–'} isRank />
          <Figure translationKey="label_items" label="ITEMS" value={cardCount.toLocaleString()} />
          <Figure
            translationKey="label_quality"
            label="QUALITY"
            value={cardCount > 0 ? ((10 * score) / cardCount).toFixed(2) : 0}
          />
          <Figure
            translationKey="label_score"
            label="SCORE"
            value={Math.round(10 * score).toLocaleString()}
          />
        </>
      )}
    </OwnRow>
  );
}

/**
 * The games played aren't read from the row but added up: 5 wins and 3 losses make 8. Unlike in
 * the library tab, the score is shown as it comes, without the factor of ten.
 */
function PveStanding({ userId }: { userId: number }) {
  const rows = useUserPveLeaderboard(useCategoryId(), userId);
  return (
    <OwnRow rows={rows} userId={userId}>
      {({ rank, wins = 0, losses = 0, score = 0 }) => (
        <>
          <Figure translationKey="label_positionAbv" label="POS." value={rank ?? '–'} isRank />
          <Figure translationKey="label_played" label="PLAYED" value={wins + losses} />
          <Figure translationKey="label_won" label="WON" value={wins} />
          <Figure translationKey="label_lost" label="LOST" value={losses} />
          <Figure translationKey="label_score" label="SCORE" value={score.toLocaleString()} />
        </>
      )}
    </OwnRow>
  );
}

interface OwnRowProps<Row> {
  /** A query whose rows include the user's own, if the user is ranked. */
  rows: { data: Row[] | undefined; isLoading: boolean; refetch: () => unknown };
  /**
   * Compared with `===`, so it must be a number like the ids in the rows.
   */
  userId: number;
  /** Gets an empty object if the user isn't ranked. */
  children: (row: Partial<Row>) => ReactNode;
}

/**
 * `Row` differs between the leaderboards; all this needs is a `user` to search by. The children
 * receive a partial row, so they must supply a default for each field they show.
 */
function OwnRow<Row extends { user: User }>({ rows, userId, children }: OwnRowProps<Row>) {
  const { data, isLoading, refetch } = rows;
  // Checked before `isLoading`, so rows that are already there stay visible whatever happens to a
  // later fetch. Data without the user's row isn't an error: it leads to the empty object.
  if (data) {
    return <View style={styles.table}>{children(data.find(({ user }) => user.id === userId) ?? {})}</View>;
  }
  // Past this line there is neither data nor a running load, so what remains is the failure
  // message with its retry button.
  if (isLoading) return <Loader size={24} />;
  return (
    <View style={styles.table}>
      <TranslatedText translationKey="label_couldNotLoad" multiline style={texts.body}>
        We couldn’t load this.
      </TranslatedText>
      <PillButton size="small" label="TRY AGAIN" translationKey="button_tryAgain" onPress={refetch} />
    </View>
  );
}

interface FigureProps {
  translationKey: string;
  label: string;
  /**
   * Shown unchanged, so callers do the rounding and the thousands separators.
   */
  value: string | number;
  /**
   * Adds the rank icon and keeps the figure left-aligned; the others are aligned to the right.
   */
  isRank?: boolean;
}

const Figure = ({ translationKey, label, value, isRank = false }: FigureProps) => (
  <View style={!isRank && styles.right}>
    <TranslatedText translationKey={translationKey} style={texts.label}>
      {label}
    </TranslatedText>
    <View style={styles.value}>
      {isRank && <PlatformImage source={rankIcon} contentFit="contain" style={styles.rankIcon} />}
      <Text style={texts.figure}>{value}</Text>
    </View>
  </View>
);

/**
 * The panel has no padding of its own, so the tabs reach its edges; `table` insets the figures
 * instead.
 */
const styles = StyleSheet.create({
  panel: { padding: 0 },
  table: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.l },
  right: { alignItems: 'flex-end' },
  value: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  rankIcon: { width: 13, height: 13, tintColor: colors.darkGreen },
});
