/*
 * Shows the user's collections in groups for the season in the store, either as the Library tab or
 * as a picker inside a trade. The season and the library parameters are read through hooks, the
 * parameters feed the grouped query, and the query's result fills a paged list. The presence of
 * `createTradeScreenId` sets the mode: it decides on the title, the sub header and where a pressed
 * group leads.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { withAppSubHeader } from '@/components/shell/withAppSubHeader';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { Loader } from '@/components/ui/Loader';
import { PagedList } from '@/components/ui/PagedList';
import { PageTitle } from '@/components/ui/PageTitle';
import { queryList } from '@/components/ui/queryList';
import { useAppSelector } from '@/core/store';
import { useGroupedCollections } from '@/data/queryHooks';
import { prepareScreens } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import { selectLibrarySeason, viewCollectionGroup } from '@/routes/collection';
import { CraftingSummary } from '@/screens/Crafting/shared';
import { space } from '@/theme/scale';
import { useLibraryParams } from '../useLibraryParams';
import { CollectionGroupRow } from './CollectionGroupRow';
import { SeasonSelector } from './SeasonSelector';

interface Props {
  componentId: string;
  /** By default, the signed-in user. */
  userId?: number;
  /** Component id of the trade's screen, while items are being picked for a trade. */
  createTradeScreenId?: string;
  /**
   * Called instead of the usual navigation while picking for a trade. It has no effect without
   * `createTradeScreenId`.
   */
  goToTradeCollectionSet?: (group: string | undefined) => void;
}

function Library({ componentId, userId, createTradeScreenId, goToTradeCollectionSet }: Props) {
  const season = useAppSelector(({ app }) => app.season);
  // `userId` may be undefined here. Later code uses `library.userId`, so that the list and the
  // screen opened from it concern the same user.
  const library = useLibraryParams(userId);
  const groups = useGroupedCollections(library);

  // The empty dependency list makes this run once after mounting, not on every render. `SCREENS`
  // is declared further down, which works because the effect runs after the whole module has been
  // evaluated.
  useEffect(() => prepareScreens(SCREENS), []);

  const openGroup = (type: string | undefined) => {
    // In a trade, a press never falls back to normal navigation: without a callback it does
    // nothing, since leaving for the ordinary group screen would lose the context of the trade.
    if (createTradeScreenId) goToTradeCollectionSet?.(type);
    else viewCollectionGroup({ componentId, type, userId: library.userId });
  };

  // The season bar stays outside the loading check, so another season can be chosen while the
  // groups are still loading.
  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      {!createTradeScreenId && (
        <PageTitle title="Library" titleTranslationKey="label_library" style={styles.title}>
          <CraftingSummary />
        </PageTitle>
      )}
      <SeasonSelector season={season} handlePressSeason={selectLibrarySeason} />
      {groups.isLoading ? (
        <Loader message="Fetching Collections, This may take a moment" />
      ) : (
        <PagedList
          {...queryList(groups, groups.data)}
          keyOf={({ key }) => String(key)}
          renderItem={({ item }) => <CollectionGroupRow item={item} goToCollectionSet={openGroup} />}
          empty={<EmptyMessage message="There are no collections in this season." />}
          contentContainerStyle={styles.list}
        />
      )}
    </Animated.View>
  );
}

/** Screens that the user may open from here. Their code is preloaded. */
const SCREENS: ScreenId[] = ['nuvra.collection.screens.newCollectionSet', 'nuvra.nav.screens.SelectSeason'];

/**
 * Wrapped once, at module level. Wrapping inside `NewHome` would create a new component type on
 * each render, and React would then remount the screen and lose its state.
 */
const LibraryTab = withAppSubHeader(Library);

/** The first screen of the Library tab. Also used to pick items for a trade. */
export function NewHome(props: Props) {
  // The trade picker is the bare `Library`, without the sub header.
  return props.createTradeScreenId ? <Library {...props} /> : <LibraryTab {...props} />;
}

export default NewHome;

const styles = StyleSheet.create({
  page: { flex: 1, gap: space.m, paddingTop: space.m },
  title: { marginVertical: 0 },
  list: { paddingHorizontal: space.page },
});
