/*
 * Lists the templates of one player for which the user owns cards of the given season, below the
 * player's details and maps. Two queries depend on each other: the cards come first, and their
 * template ids feed the second. groupByTier turns the templates into rows, and pressing one hands
 * it to selectRosterCard with the roster data and the season.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Card from '@/components/cards/Card';
import { BackCircle } from '@/components/ui/BackCircle';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useAllUserOwnedCards, useCardTemplates } from '@/data/queryHooks';
import { pop } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { selectRosterCard } from '@/routes/rosters';
import { space } from '@/theme/scale';
import { useRosterParams } from '../useRosterParams';
import { MapAffiliation } from './MapAffiliation';
import { PlayerHeader } from './PlayerHeader';
import { groupByTier } from './tiers';

/** The second step of filling a slot: from their own cards, the user chooses a template of the player. */
export default function SelectRosterTemplate({
  componentId,
  rosterData,
  player,
  team,
  role,
  season,
}: ShownScreenProps<'nuvra.screens.rosters.SelectRosterTemplate'>) {
  const window = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // The season and the player come after the spread, so they win over roster parameters of the
  // same name.
  const cards = useAllUserOwnedCards({ ...useRosterParams(), season, playerIds: [player.id] });
  // Several cards can share a template, so the Set removes repeated ids. While the cards load,
  // `cards.data` is undefined and the list is empty.
  const templateIds = [...new Set(cards.data?.map(({ cardTemplateId }) => cardTemplateId))];
  const templates = useCardTemplates(templateIds);
  // Cards with the template ids 7, 7 and 9 give two templates, with counts of 2 and 1.
  const copiesOf = (templateId: number) =>
    cards.data?.filter(({ cardTemplateId }) => cardTemplateId === templateId).length;
  // The list reflects the cards query until there is at least one card, and the templates query
  // from then on. A user without cards thus gets the state of the finished cards query, not that
  // of a templates query that had no ids.
  const source = cards.data?.length ? templates : cards;
  // The cards are refetched in both cases because they decide which templates are needed. The
  // templates are refetched only if there are ids to ask for.
  const reload = () => {
    void cards.refetch();
    if (source === templates) void templates.refetch();
  };

  // A row is keyed by its first template, which is in no other row. Card widths allow for four in
  // a row: a window 390 wide gives 97 - 13 = 84. The back button comes after the list, so it lies
  // on top and stays put while the list scrolls.
  return (
    <>
      <PagedList
        {...queryList(source, templates.data && groupByTier(templates.data))}
        reload={reload}
        keyOf={({ templates: [first] }) => first?.id ?? 0}
        renderItem={({ item }) => (
          <View style={styles.section}>
            {item.tier && <SectionTitle title={item.tier.toUpperCase()} />}
            <View style={styles.line}>
              {item.templates.map((template) => (
                <Card
                  key={template.id}
                  card={{ cardTemplate: template }}
                  width={Math.floor(window.width / 4) - 13}
                  count={copiesOf(template.id)}
                  onPress={() => selectRosterCard(componentId, { template, rosterData, season })}
                />
              ))}
            </View>
          </View>
        )}
        ListHeaderComponent={
          <>
            <PlayerHeader player={player} team={team} role={role} />
            <MapAffiliation playerId={player.id} />
          </>
        }
        contentContainerStyle={styles.list}
      />
      <BackCircle onPress={() => pop(componentId)} style={[styles.back, { top: top + space.m }]} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: space.l },
  section: { gap: space.s, paddingHorizontal: space.page, paddingBottom: space.m },
  line: { flexDirection: 'row', gap: space.xs },
  back: { position: 'absolute', left: space.l },
});
