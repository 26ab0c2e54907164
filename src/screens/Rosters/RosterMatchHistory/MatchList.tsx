import challengeIcon from '@assets/images/icons/challenge_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { type ListSource, PagedList } from '@/components/ui/PagedList';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { GameBreakdown, ListedGame } from '@/data/records';
import { openBattleMatchup } from '@/routes/matches';
import { space } from '@/theme/scale';
import { fetchGame, type GameKind } from './fetchGame';
import type { MatchSummary } from './matches';
import { RosterMatchRow } from './RosterMatchRow';

interface Props extends ListSource<ListedGame> {
  /** The match history screen. A match opens on its stack, and leads back to it. */
  componentId: string;
  kind: GameKind;
  summaryOf: (game: ListedGame) => MatchSummary;
}

export function MatchList({ componentId, kind, summaryOf, ...games }: Props) {
  const dispatch = useAppDispatch();
  const isOpen = useIsMounted();
  const isOpening = useAppSelector(({ screens }) => screens.rosters.RosterMatchHistory.loading > 0);
  const [chosenId, setChosenId] = useState<number>();

  const goToBattle = (gameId: number) => {
    setChosenId(gameId);
    const onSuccess = (breakdown: GameBreakdown) => {
      if (isOpen()) openBattleMatchup(componentId, { breakdown, popToComponentId: componentId });
    };
    dispatch(fetchGame({ kind, gameId, onSuccess }));
  };

  return (
    <PagedList
      {...games}
      keyOf={({ id }) => id}
      renderItem={({ item }) => (
        <RosterMatchRow
          {...summaryOf(item)}
          created={item.created}
          busy={isOpening && item.id === chosenId}
          disabled={isOpening}
          onPress={() => goToBattle(item.id)}
        />
      )}
      extraData={[isOpening, chosenId]}
      ItemSeparatorComponent={Gap}
      empty={
        kind === 'pve' ? (
          <EmptyMessage
            icon={challengeIcon}
            translate
            messageTranslationKey="label_noPVEMatches"
            message="No PVE matches yet."
          />
        ) : (
          <EmptyMessage
            icon={challengeIcon}
            translate
            messageTranslationKey="label_noPVPMatches"
            message="No PVP matches yet."
          />
        )
      }
      contentContainerStyle={styles.list}
    />
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { paddingTop: space.s, paddingHorizontal: space.page },
  gap: { height: space.s },
});
