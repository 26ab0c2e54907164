import chainIcon from '@assets/images/icons/blockchainCheck_icon.png';
import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { type TableHeader, type TableRow, tableStyles } from '@/components/ui/TableList';
import type { MarketListing } from '@/data/records';
import type { ItemType } from '@/routes/collection';
import { confirmMarketPurchase } from '@/routes/market';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';

export const LISTING_HEADERS: TableHeader[] = [
  { id: 'mint', content: 'Mint', width: 1 },
  { id: 'seller', content: 'Seller', width: 2 },
  { id: 'extras', content: 'Extras', width: 1.2 },
  { id: 'price', content: 'Price', width: 1 },
];

const Word = ({ text }: { text: string }) => (
  <Text numberOfLines={1} style={styles.text}>
    {text}
  </Text>
);

/** A listing in the table; a press on it leads to the purchase. */
export function listingRow(listing: MarketListing, type: ItemType, onPurchase: () => void): TableRow {
  const { marketId, price, minOffer, user } = listing;
  const item = listing[type];
  const extras = (
    <View style={styles.extras}>
      {minOffer != null && (
        <PlatformImage accessibilityLabel="Takes offers" source={offerIcon} style={styles.icon} />
      )}
      {item?.ethStatus === 'created' && (
        <PlatformImage accessibilityLabel="Ethereum token" source={chainIcon} style={styles.icon} />
      )}
    </View>
  );
  return {
    id: marketId,
    handlePress: () => confirmMarketPurchase({ marketId, price, minOffer, type, onPurchase }),
    data: [
      { id: 'mint', content: <Word text={item ? `${item.mintBatch}${item.mintNumber}` : '–'} /> },
      { id: 'seller', content: <Word text={user.username} /> },
      { id: 'extras', content: extras },
      { id: 'price', content: <Word text={`$${price}`} /> },
    ],
  };
}

const styles = StyleSheet.create({
  text: { ...fontNumberBold(), fontSize: 10, color: colors.white },
  extras: { flexDirection: 'row', gap: space.s },
  icon: { width: 16, height: 16, tintColor: colors.inactive },
});

/** The table lies on the page like a panel. */
export const listingTableStyles = StyleSheet.create({
  ...tableStyles,
  headerRow: {
    ...tableStyles.headerRow,
    marginHorizontal: space.page,
    borderTopLeftRadius: corner.card,
    borderTopRightRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  headerText: { ...tableStyles.headerText, textTransform: 'uppercase', ...fontWeightSemiBold() },
  row: { ...tableStyles.row, marginHorizontal: space.page },
  oddRow: { backgroundColor: colors.midPurple },
});
