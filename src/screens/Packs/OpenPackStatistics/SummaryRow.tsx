/*
 * Draws one line of the summary: mint, title, and either the points gained or a note that the user
 * already owned the item. Cards also get a bar in the color of their tier. A sticker brings its
 * title along, while a card depends on a template that may be missing, so the row has a fallback
 * for both title and color.
 */
import { StyleSheet, View } from 'react-native';
import { isNew, isSticker, type RevealedItem } from '@/components/reveal/items';
import { pointsOf } from '@/data/format/points';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { keepSignFirst } from '@/translations/keepSignFirst';
import { t } from '@/translations/t';
import { COLUMNS } from './columns';

interface Props {
  item: RevealedItem;
  /** The card's template, if it could be loaded. Stickers include theirs. */
  template?: CardTemplate;
}

/**
 * The key type includes undefined, so a card without a template or tier can be looked up directly
 * and gets the fallback color.
 */
const TIER_COLORS = new Map<string | undefined, string>([
  ['Tier 1 Superior', colors.superiorTier],
  ['Tier 2 Epic', colors.epicTier],
  ['Tier 3 Legendary', colors.legendaryTier],
]);

export function SummaryRow({ item, template }: Props) {
  const isNewItem = isNew(item);
  const tierColor = TIER_COLORS.get(template?.treatment?.tier) ?? colors.lightPurple;
  // Undefined only if a card has no template; the row then shows the failure message in its place.
  const title = isSticker(item) ? ` ${item.stickerTemplate.title}` : template?.title;
  // A new item worth 85 points gives “NEW! +85”. Owned items add nothing, so no points are shown.
  const rating = isNewItem
    ? `${t('label_new!', 'NEW!')} ${keepSignFirst(`+${pointsOf(item)}`)}`
    : t('label_owned', 'OWNED');
  // Titles are cut after two lines, but the failure message has no limit, so that it can be read
  // in full.
  return (
    <View style={[styles.row, isNewItem && styles.new]}>
      {!isSticker(item) && <View style={[styles.tier, { backgroundColor: tierColor }]} />}
      {/* The numbers ignore the user's font size, to leave space for the name on small phones. */}
      <PrintedText style={[COLUMNS.mint, styles.mint]}>{`${item.mintBatch}${item.mintNumber}`}</PrintedText>
      <Text
        numberOfLines={title ? 2 : undefined}
        maxFontSizeMultiplier={1.15}
        style={[COLUMNS.item, title ? styles.item : styles.unknown]}
      >
        {title ?? t('label_couldNotLoad', 'We couldn’t load this.')}
      </Text>
      <PrintedText style={[COLUMNS.rating, styles.rating, !isNewItem && styles.owned]}>{rating}</PrintedText>
    </View>
  );
}

/**
 * The tier's bar is positioned absolutely and doesn't shift the columns. The row's hidden overflow
 * clips the bar to the rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginBottom: 2,
    paddingHorizontal: space.m,
    borderRadius: corner.badge,
    overflow: 'hidden',
    backgroundColor: colors.midPurple,
  },
  new: { backgroundColor: colors.darkTeal20 },
  tier: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  mint: texts.smallFigure,
  item: texts.name,
  unknown: { ...texts.body, color: colors.light },
  rating: { ...texts.smallFigure, color: colors.darkTeal },
  owned: { color: colors.inactive },
});
