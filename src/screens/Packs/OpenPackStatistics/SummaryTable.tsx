/*
 * Lists the items of a summary under a heading of three columns. Each item is matched with its
 * template here, so the rows need no access to the whole list.
 */
import { StyleSheet, View } from 'react-native';
import { isSticker, type RevealedItem, templateOf } from '@/components/reveal/items';
import type { CardTemplate } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { COLUMNS } from './columns';
import { SummaryRow } from './SummaryRow';

interface Props {
  items: RevealedItem[];
  templates: readonly CardTemplate[] | undefined;
}

/**
 * While templates is undefined or lacks a card's template, its row still appears, with the
 * fallback text as its title.
 */
export function SummaryTable({ items, templates }: Props) {
  // The headings ignore the user's font size so that they fit their columns.
  return (
    <View>
      <View style={styles.head}>
        <TranslatedText
          translationKey="label_mint"
          allowFontScaling={false}
          style={[COLUMNS.mint, styles.label]}
        >
          MINT
        </TranslatedText>
        <TranslatedText
          translationKey="label_item"
          allowFontScaling={false}
          style={[COLUMNS.item, styles.label]}
        >
          ITEM
        </TranslatedText>
        <TranslatedText
          translationKey="label_rating"
          allowFontScaling={false}
          style={[COLUMNS.rating, styles.label]}
        >
          RATING
        </TranslatedText>
      </View>
      {items.map((item) => (
        <SummaryRow
          // A card and a sticker may have the same id.
          key={`${isSticker(item) ? 'sticker' : 'card'} ${item.id}`}
          item={item}
          template={templateOf(item, templates)}
        />
      ))}
    </View>
  );
}

/**
 * The heading needs the same column styles and horizontal padding as SummaryRow; if only one of
 * them changes, the labels no longer line up with the values.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', marginBottom: space.xs, paddingHorizontal: space.m },
  label: texts.label,
});
