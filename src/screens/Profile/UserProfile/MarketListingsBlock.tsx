/*
 * Previews a user's market listings on the profile, one item type at a time. The small button in
 * the title steps to the next type, which changes the query and thereby the count and the grid.
 * Only the first page is used; "VIEW ALL" opens the complete screen.
 */
import refreshIcon from '@assets/images/icons/refresh_icon.png';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useCategoryId } from '@/core/store';
import { useMarketUserListings } from '@/data/queryHooks';
import type { MarketItemType, User } from '@/data/records';
import { openUserMarketListings } from '@/routes/profile';
import { ITEM_TYPES } from '@/screens/Market/shared';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { LISTING_COLUMNS, ListingItem } from '../ListingItem';

/**
 * Four full rows of three. Keep it a multiple of `LISTING_COLUMNS`, or the last row of a long list
 * will have a hole.
 */
const MAX_SHOWN = 12;

/** Shown first. The profile prefetches the listings of this type. */
export const FIRST_TYPE = 'card';

export function MarketListingsBlock({ componentId, user }: { componentId: string; user: User }) {
  const { width } = useWindowDimensions();
  const categoryId = useCategoryId();
  // The button shows the label of this type and moves on to its `next`. It sits outside the loaded
  // content, so the user can still switch when a type fails to load or has no listings.
  const [type, setType] = useState<MarketItemType>(FIRST_TYPE);
  const { data, error, isLoading, refetch } = useMarketUserListings({ userId: user.id, categoryId, type });
  // Undefined until the first page has arrived. Its `total` may be greater than the number of
  // tiles shown.
  const page = data?.pages[0];
  // Don't let the block shrink. Otherwise, the page could scroll when the user switches to a type with fewer items,
  // and the button would move away from under the finger.
  const [height, setHeight] = useState(0);
  // Takes off the block's and the panel's padding on both sides. If `space.page` were 20,
  // `space.m` 12 and `space.s` 8, a window of 390 would give floor(326 / 3) - 8 = 100.
  const faceWidth = Math.floor((width - 2 * (space.page + space.m)) / LISTING_COLUMNS) - space.s;

  // An unknown total counts as 2, which gives the plural without a number while loading. Later, 5
  // gives "5 Market Listings" and 1 gives "1 Market Listing".
  const title =
    (page?.total ?? 2) > 1
      ? t('label_marketListings', 'Market Listings')
      : t('label_marketListing', 'Market Listing');
  // The measured height comes back as the minimum height. After a layout of 500 points, shorter
  // content still measures 500, so the state settles instead of updating again and again.
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(Math.max(height, nativeEvent.layout.height))}
      style={[styles.block, { minHeight: height }]}
    >
      <SectionTitle title={page ? `${page.total} ${title}` : title} titleStyle={styles.title}>
        <PillButton
          size="small"
          icon={refreshIcon}
          label={ITEM_TYPES[type].label}
          translationKey={ITEM_TYPES[type].translationKey}
          onPress={() => setType(ITEM_TYPES[type].next)}
        />
      </SectionTitle>
      <LoadedContent data={page} error={error} isLoading={isLoading} onRetry={refetch}>
        {({ market, total }) =>
          total > 0 && (
            <Panel style={styles.panel}>
              <View style={styles.grid}>
                {market.slice(0, MAX_SHOWN).map((listing) => (
                  <View key={listing.marketId} style={styles.cell}>
                    <ListingItem listing={listing} seller={user} width={faceWidth} />
                  </View>
                ))}
              </View>
              <PillButton
                label="VIEW ALL"
                translationKey="button_viewAll"
                accessibilityLabel={t('label_viewAllListings', 'View all market listings')}
                onPress={() => openUserMarketListings(componentId, user)}
              />
            </Panel>
          )
        }
      </LoadedContent>
    </View>
  );
}

/**
 * A cell takes exactly a third of the grid. The tile in it is narrower by at least `space.s`, and
 * that difference forms the gap between tiles, so the grid sets none.
 */
const styles = StyleSheet.create({
  block: { gap: space.m, paddingHorizontal: space.page },
  title: { textTransform: 'uppercase' },
  panel: { padding: space.m },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / LISTING_COLUMNS}%` },
});
