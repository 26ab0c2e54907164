/*
 * Lets the user browse what is for sale, one tile per template, filtered by type, need, season and
 * price. The user's choices are laid over defaults to form `filters`, which feed the filter bar,
 * the query and the empty message alike. A changed filter therefore leads to a new query and a new
 * list. Pressing a tile opens that template's listings, and closing them refreshes the results.
 */
import marketIcon from '@assets/images/icons/market_icon.png';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useAppSelector, useCategoryId } from '@/core/store';
import { formatSeasonsParam } from '@/data/format/seasons';
import { useMarketResultsByTemplate } from '@/data/queryHooks';
import type { MarketTemplateListing } from '@/data/records';
import { dismissAllModals } from '@/navigation/navigator';
import { openTemplateListings } from '@/routes/market';
import { space } from '@/theme/scale';
import type { ItemTemplate } from '../itemTemplate';
import { FilterBar } from './FilterBar';
import type { MarketFilters } from './filters';
import { ResultTile } from './ResultTile';

/**
 * `ResultTile` sizes its faces for this number, so change both together.
 */
const COLUMNS = 3;

export default function Buy() {
  const categoryId = useCategoryId();
  const season = useAppSelector(({ app }) => app.season);
  // Holds just what the user has changed. Until a season is picked here, the market keeps
  // following the app's season: with `{ need: true }` chosen, a switch from 2021 to 2022 in the
  // store still changes the results.
  const [chosen, setChosen] = useState<Partial<MarketFilters>>({});
  // Always use the current category: a link may switch it while the market is open.
  const filters: MarketFilters = { type: 'card', season, price: 'asc', ...chosen, categoryId };
  // The season is formatted for the request alone. `filters` keeps the plain value, which the
  // filter bar needs to find the season's name.
  const results = useMarketResultsByTemplate({ ...filters, season: formatSeasonsParam(filters.season) });
  // Separate from `results`: React Compiler would otherwise rebuild the tiles whenever the query's state changes.
  const { refetch } = results;

  // The row supplies the id by which listings are requested, and the template comes from the tile,
  // which has already picked the one that is set.
  const open = ({ entityTemplateId }: MarketTemplateListing, template: ItemTemplate) =>
    openTemplateListings({
      type: filters.type,
      templateId: entityTemplateId,
      template,
      handleClose: () => {
        // The lowest prices may have changed while the listings were open. With `cancelRefetch:
        // false`, a refetch that is already running is kept instead of being started over. Closing
        // doesn't wait for it.
        void refetch({ cancelRefetch: false });
        void dismissAllModals();
      },
    });

  return (
    <View style={styles.screen}>
      <FilterBar filters={filters} onChange={(change) => setChosen({ ...chosen, ...change })} />
      <PagedList
        // Scroll back to the top when the filters change.
        key={JSON.stringify(filters)}
        {...queryList(results, results.data?.pages.flat())}
        keyOf={({ entityTemplateId }) => entityTemplateId}
        numColumns={COLUMNS}
        renderItem={({ item }) => <ResultTile row={item} onPress={(template) => open(item, template)} />}
        contentContainerStyle={styles.grid}
        empty={
          <EmptyMessage
            icon={marketIcon}
            translate
            titleTranslationKey="nothingOnMarket"
            title="There's nothing on the market right now"
            messageTranslationKey={filters.need ? 'label_turnOffNeed' : 'label_tryOtherFilters'}
            message={filters.need ? 'Turn off NEED to see all items.' : 'Try another season or item type.'}
          />
        }
      />
    </View>
  );
}

/**
 * The screen fills the available height, which gives the list a limited area to scroll in below
 * the filter bar.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  grid: { paddingTop: space.m, paddingHorizontal: space.s },
});
