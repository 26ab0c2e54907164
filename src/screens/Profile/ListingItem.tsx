/*
 * Draws one market listing as a pressable tile: mint text, picture, then the price in US dollars.
 * What a press does depends on whether the signed-in user is the seller: an own listing leads to
 * the market listings, another user's listing to the purchase confirmation.
 */
import { StyleSheet, View } from 'react-native';
import { ItemTile } from '@/components/cards/ItemTile';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PriceView } from '@/components/ui/PriceView';
import { useAppSelector } from '@/core/store';
import type { OwnMarketListing, User } from '@/data/records';
import { confirmMarketPurchase, openMarketListings } from '@/routes/market';
import { mintOf } from '@/screens/Market/shared';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export const LISTING_COLUMNS = 3;

/** Height of the tallest cards divided by their width. */
const MAX_CARD_RATIO = 10 / 6;

interface Props {
  listing: OwnMarketListing;
  /** `listing` doesn't name its seller. */
  seller: Pick<User, 'id' | 'username'>;
  /**
   * Width of the picture, from which the height of its box follows: 90 gives 90 * 10 / 6 = 150.
   * Lower items are centred in that box, so the prices in a row line up.
   */
  width: number;
}

export function ListingItem({ listing, seller, width }: Props) {
  const { marketId, price, minOffer, card, sticker, pack } = listing;
  const item = { card, sticker, pack };
  // `Number` on both sides lets 7 match '7'. With nobody signed in, the left side is NaN, which
  // equals nothing, so the listing counts as someone else's.
  const isOwn = useAppSelector(({ auth }) => Number(auth.user?.id) === Number(seller.id));
  return (
    <DebouncedButton
      onPress={() =>
        isOwn ? openMarketListings() : confirmMarketPurchase({ marketId, price, minOffer, item, seller })
      }
      style={styles.item}
    >
      <Text numberOfLines={1} style={texts.note}>
        {mintOf(item)}
      </Text>
      <View style={[styles.face, { width, height: width * MAX_CARD_RATIO }]}>
        <ItemTile {...item} width={width} size="large" />
      </View>
      <PriceView price={price} costType="usd" priceStyle={texts.figure} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', gap: space.xs, paddingBottom: space.m },
  face: { alignItems: 'center', justifyContent: 'center' },
});
