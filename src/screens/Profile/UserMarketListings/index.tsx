/*
 * Shows what a user has for sale on the market, with one tab each for cards, stickers and packs.
 * Each tab runs its own paged query and lays the listings out in a grid of `ListingItem` tiles,
 * which need the seller passed along.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { TabbedView } from '@/components/ui/TabbedView';
import { useCategoryId } from '@/core/store';
import { useMarketUserListings } from '@/data/queryHooks';
import type { MarketItemType, User } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { typeLabel } from '@/screens/Market/shared';
import { space } from '@/theme/scale';
import { LISTING_COLUMNS, ListingItem } from '../ListingItem';

export default function UserMarketListings({
  userId,
  username,
}: ShownScreenProps<'nuvra.screens.profile.UserMarketListings'>) {
  const tab = (type: MarketItemType) => ({
    key: type,
    title: typeLabel(type),
    tab: () => <Listings seller={{ id: userId, username }} type={type} />,
  });
  return <TabbedView tabs={[tab('card'), tab('sticker'), tab('pack')]} />;
}

interface Props {
  seller: Pick<User, 'id' | 'username'>;
  type: MarketItemType;
}

function Listings({ seller, type }: Props) {
  // The tile width takes off the list's side padding, splits the rest into columns and leaves
  // `space.s` between tiles. If `space.m` were 16 and `space.s` 8, a window of 390 would give
  // floor(358 / 3) - 8 = 111.
  const { width } = useWindowDimensions();
  const categoryId = useCategoryId();
  // The pages are flattened into one array for the grid. Before the first page arrives that array
  // is undefined rather than empty, which keeps "not loaded" distinct from "no listings".
  const listings = useMarketUserListings({ userId: seller.id, categoryId, type });
  return (
    <PagedList
      {...queryList(
        listings,
        listings.data?.pages.flatMap(({ market }) => market),
      )}
      numColumns={LISTING_COLUMNS}
      keyOf={({ marketId }) => marketId}
      renderItem={({ item }) => (
        <ListingItem
          listing={item}
          seller={seller}
          width={Math.floor((width - 2 * space.m) / LISTING_COLUMNS) - space.s}
        />
      )}
      empty={<EmptyMessage message={`No ${type} listings.`} />}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The tile width above subtracts this horizontal padding twice, so change both together.
 */
const styles = StyleSheet.create({ list: { paddingTop: space.m, paddingHorizontal: space.m } });
