import marketIcon from '@assets/images/icons/market_icon.png';
import { StyleSheet } from 'react-native';
import { AboveKeyboard } from '@/components/ui/AboveKeyboard';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { TabbedView } from '@/components/ui/TabbedView';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useMarketUserListings } from '@/data/queryHooks';
import type { MarketItemType } from '@/data/records';
import { space } from '@/theme/scale';
import { typeLabel } from '../itemTypes';
import { OwnListingRow } from './OwnListingRow';

export default function Sell() {
  return (
    <TabbedView
      tabs={[
        { key: 'cards', title: typeLabel('card'), tab: CardListings },
        { key: 'stickers', title: typeLabel('sticker'), tab: StickerListings },
        { key: 'packs', title: typeLabel('pack'), tab: PackListings },
      ]}
    />
  );
}

const CardListings = () => <OwnListings type="card" />;
const StickerListings = () => <OwnListings type="sticker" />;
const PackListings = () => <OwnListings type="pack" />;

function OwnListings({ type }: { type: MarketItemType }) {
  const categoryId = useCategoryId();
  const userId = useAppSelector(({ auth }) => Number(auth.user?.id));
  const listings = useMarketUserListings({ categoryId, userId, type });
  return (
    <AboveKeyboard>
      <PagedList
        {...queryList(
          listings,
          listings.data?.pages.flatMap(({ market }) => market),
        )}
        keyOf={({ marketId }) => marketId}
        // The list reuses rows. Without the key, a typed price could appear in the row of another listing.
        renderItem={({ item }) => <OwnListingRow key={item.marketId} listing={item} />}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
        empty={<EmptyMessage icon={marketIcon} message={`No ${type} listings.`} />}
      />
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: space.m, paddingHorizontal: space.page } });
