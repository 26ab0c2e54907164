/*
 * Draws one market result as a tile: the item's face, a tier badge for cards, and the lowest
 * price. The row's template decides which face and name are used, and a press hands that same
 * template to the parent, which opens the listings. The whole tile is one button, so its spoken
 * label combines name, need and price.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Card from '@/components/cards/Card';
import { cardName, joinLabels, stickerName } from '@/components/cards/itemName';
import { RenderedItemFace } from '@/components/cards/RenderedItemFace';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { TierBadge } from '@/components/ui/TierBadge';
import type { MarketTemplateListing } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import type { ItemTemplate } from '../itemTemplate';
import { dollars } from '../prices';

interface Props {
  row: MarketTemplateListing;
  onPress: (template: ItemTemplate) => void;
}

export function ResultTile({ row, onPress }: Props) {
  const { width } = useWindowDimensions();
  const { cardTemplate, stickerTemplate, packTemplate, isUserNeed, lowestPrice } = row;
  // Takes the first template that is neither null nor undefined. A row without one has no face or
  // name to show and nothing to open, so it gives no tile.
  const template = stickerTemplate ?? cardTemplate ?? packTemplate;
  if (!template) return null;

  const price = dollars(lowestPrice);
  const from = t('label_price-from', 'FROM');
  // Serves both the spoken label and the text on a card's face. Stickers and packs get the
  // `isUserNeed` flag instead and draw the mark themselves.
  const need = isUserNeed ? t('label_need', 'NEED') : undefined;
  // Follows the same order as the face below, cards before stickers before packs, so that the
  // spoken name belongs to the picture.
  const name = cardTemplate
    ? cardName({ cardTemplate })
    : stickerTemplate
      ? stickerName(stickerTemplate)
      : packTemplate?.name;
  // Fits the grid's three columns: in a window 400 wide a face is 110, so three take 330 and leave
  // 70 for the padding of grid and tiles. With another number of columns this share has to change
  // too.
  const faceWidth = width * 0.275;
  return (
    <DebouncedButton
      accessibilityLabel={joinLabels(name, need, `${from} ${price}`)}
      onPress={() => onPress(template)}
      style={styles.tile}
    >
      <View style={styles.face}>
        {cardTemplate ? (
          <Card card={{ cardTemplate }} width={faceWidth} label={need} />
        ) : (
          <RenderedItemFace
            stickerTemplate={stickerTemplate}
            pack={packTemplate}
            width={faceWidth}
            need={isUserNeed}
            solidGhost
          />
        )}
      </View>
      {cardTemplate && <TierBadge narrow tier={cardTemplate.treatment.tier} />}
      <View style={styles.strip}>
        <Text style={texts.label}>{from}</Text>
        <Text style={texts.figure}>{price}</Text>
      </View>
    </DebouncedButton>
  );
}

/**
 * The face takes up spare height, so in a tile that is taller than its content the price strip
 * stays at the bottom. The strip may wrap, and has a minimum height instead of a fixed one, so a
 * long price moves below "FROM" and isn't cut off.
 */
const styles = StyleSheet.create({
  tile: { flex: 1, alignItems: 'center', gap: space.s, paddingHorizontal: space.xs, paddingBottom: space.l },
  face: { flexGrow: 1, justifyContent: 'center' },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.xs,
    alignSelf: 'stretch',
    minHeight: 26,
    paddingHorizontal: space.xs,
    borderRadius: corner.badge,
    backgroundColor: colors.midPurple,
  },
});
