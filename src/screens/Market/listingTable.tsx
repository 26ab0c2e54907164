/*
 * Turns the listings of one template into the styles, headers and rows of a table. A single column
 * list, filtered once, supplies both the headers and the cells, so the two stay aligned. Pressing
 * a row joins the listing's item with its template and hands both to the purchase confirmation,
 * along with the caller's callbacks.
 */
import chainIcon from '@assets/images/icons/blockchainCheck_icon.png';
import offerIcon from '@assets/images/icons/buyoffer_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { type TableHeader, type TableRow, tableStyles } from '@/components/ui/TableList';
import type { MarketItemType, MarketListing } from '@/data/records';
import { confirmMarketPurchase, type MarketItem } from '@/routes/market';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { type ItemTemplate, isCardTemplate, isPackTemplate, mintOf } from './itemTemplate';
import { dollars } from './prices';

interface Options {
  type: MarketItemType;
  template: ItemTemplate | undefined;
  /** Only for cards of the game category, except team cards. */
  hasLevels?: boolean;
  onPurchase: () => void;
  /**
   * Called if the user hasn't bought the item, but its listing may have changed. For lists that aren't refetched
   * automatically.
   */
  onRefused?: () => void;
}

/** Returns the props of a `TableList` with listings of one template. */
export function listingTable(
  listings: readonly MarketListing[] | undefined,
  { type, template, hasLevels = false, ...callbacks }: Options,
) {
  // Columns not named here are shown, through `?? true` below. Packs without levels thus keep
  // three: seller, extras and price.
  const isShown: Partial<Record<ColumnId, boolean>> = { mint: type !== 'pack', level: hasLevels };
  const columns = COLUMNS.filter(({ id }) => isShown[id] ?? true);
  // If `listings` is undefined, `items` is too, while an empty array gives empty `items`. Neither
  // case has headers.
  return {
    styles: listingTableStyles,
    headers: listings?.length ? columns : [],
    items: listings?.map((listing): TableRow => {
      const { marketId, price, minOffer, user: seller } = listing;
      const item = itemOf(listing, template);
      return {
        id: marketId,
        data: columns.map(({ id, cell }) => ({ id, content: cell(listing) })),
        // `callbacks` is what remains of the options, namely `onPurchase` and `onRefused`.
        handlePress: () => confirmMarketPurchase({ marketId, price, minOffer, item, seller, ...callbacks }),
      };
    }),
  };
}

/** Adds the template, which the listings don't contain. */
function itemOf({ card, sticker, pack }: MarketListing, template: ItemTemplate | undefined): MarketItem {
  // Without a template the type can't be told. `itemIdOf` returns 0 for this empty item.
  if (!template) return {};
  if (isCardTemplate(template)) {
    // `card &&` leaves the card undefined if the listing has none, rather than making one that
    // consists of a template only.
    return { card: card && { ...card, cardTemplateId: template.id, cardTemplate: template } };
  }
  // A listing may lack `pack`. Spreading undefined adds nothing, so the item then has a template
  // but no id: it can still be named, but `readOwnership` returns undefined for it.
  if (isPackTemplate(template)) return { pack: { ...pack, packTemplate: template } };
  // The two checks above have ruled out cards and packs, so this is a sticker template.
  return { sticker: sticker && { ...sticker, stickerTemplate: template } };
}

const Word = ({ style, children }: { style?: TextStyle; children: string | undefined }) => (
  <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.text, style]}>
    {children}
  </Text>
);

/**
 * `Boolean` matters if `minOffer` is 0: `0 && …` would yield the 0 itself, and React Native throws
 * on text outside a `Text`. Packs never get the chain icon, as only cards and stickers are
 * checked.
 */
const Extras = ({ minOffer, card, sticker }: MarketListing) => (
  <View style={styles.extras}>
    {Boolean(minOffer) && (
      <PlatformImage
        accessibilityLabel={t('label_takesOffers', 'Accepts offers')}
        source={offerIcon}
        style={styles.icon}
      />
    )}
    {(card ?? sticker)?.ethStatus === 'created' && (
      <PlatformImage
        accessibilityLabel={t('label_ethereumToken', 'Ethereum token')}
        source={chainIcon}
        style={styles.icon}
      />
    )}
  </View>
);

type ColumnId = 'mint' | 'level' | 'seller' | 'extras' | 'price';

interface Column extends TableHeader {
  id: ColumnId;
  cell: (listing: MarketListing) => ReactNode;
}

/**
 * The order here is the order of the columns. Each `id` links a header to its cell and to
 * `isShown`.
 */
const COLUMNS: Column[] = [
  {
    id: 'mint',
    content: 'MINT',
    contentTranslationKey: 'label_mintColumn',
    width: 2.4,
    cell: (listing) => <Word>{mintOf(listing)}</Word>,
  },
  {
    id: 'level',
    content: 'LV',
    contentTranslationKey: 'label_levelColumn',
    width: 1.2,
    // A card without a level shows 0.
    cell: ({ card }) => <Word>{String(card?.level ?? 0)}</Word>,
  },
  {
    id: 'seller',
    content: 'SELLER',
    contentTranslationKey: 'seller',
    width: 3.6,
    cell: ({ user }) => <Word style={styles.seller}>{user?.username ?? '–'}</Word>,
  },
  {
    id: 'extras',
    content: 'EX.',
    contentTranslationKey: 'extras',
    width: 1.8,
    cell: (listing) => <Extras {...listing} />,
  },
  {
    id: 'price',
    content: 'PRICE',
    contentTranslationKey: 'label_priceColumn',
    width: 2.9,
    cell: ({ price }) => <Word>{dollars(price)}</Word>,
  },
];

const styles = StyleSheet.create({
  text: { ...fontNumberBold(), fontSize: 10, lineHeight: 18, color: colors.white },
  seller: { ...fontWeightSemiBold(), fontSize: 11 },
  extras: { flexDirection: 'row', gap: space.xs },
  icon: { width: 16, height: 16, tintColor: colors.inactive },
});

/**
 * A key given here replaces the whole style of that name, so the base style is spread again inside
 * each one that should only be extended. `oddRow` isn't, and keeps nothing of the base.
 */
const listingTableStyles = StyleSheet.create({
  ...tableStyles,
  headerRow: {
    ...tableStyles.headerRow,
    marginHorizontal: space.page,
    borderTopLeftRadius: corner.card,
    borderTopRightRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  headerText: { ...tableStyles.headerText, ...fontWeightSemiBold(), textTransform: 'uppercase' },
  row: { ...tableStyles.row, marginHorizontal: space.page },
  oddRow: { backgroundColor: colors.midPurple },
});
