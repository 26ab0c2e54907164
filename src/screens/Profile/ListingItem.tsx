import { StyleSheet, View } from 'react-native';
import { ItemTile } from '@/components/cards/ItemTile';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PriceView } from '@/components/ui/PriceView';
import { useAppSelector } from '@/core/store';
import type { MarketListing } from '@/data/records';
import { confirmMarketPurchase, openMarketListings } from '@/routes/market';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

/** Side by side, wherever a user's listings are shown. */
export const LISTING_COLUMNS = 3;

/** As high as the highest cards at this width. */
const SHAPE = 10 / 6;

interface Props {
  listing: MarketListing;
  /** Of the face. */
  width: number;
}

/** Something that a user sells; leads to its purchase, or to one's own listings. */
export function ListingItem({ listing, width }: Props) {
  const { marketId, type, price, minOffer, mintBatch, mintNumber, card, sticker, pack, user } = listing;
  const isOwn = useAppSelector(({ auth }) => auth.user?.id === user?.id);
  return (
    <DebouncedButton
      onPress={() =>
        isOwn ? openMarketListings() : confirmMarketPurchase({ marketId, price, minOffer, type })
      }
      style={styles.item}
    >
      <Text numberOfLines={1} style={texts.note}>
        {mintBatch && `${mintBatch}${mintNumber}`}
      </Text>
      <View style={[styles.face, { width, height: width * SHAPE }]}>
        <ItemTile {...{ card, sticker, pack, width }} size="large" />
      </View>
      <PriceView price={price} costType="usd" priceStyle={texts.figure} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', gap: space.xs, paddingBottom: space.m },
  face: { alignItems: 'center', justifyContent: 'center' },
});
