/*
 * Draws one pack as a row of the store, with its image, labels, name, description and price.
 * packMarks is asked once per render, and its answer decides which labels, price parts and sale
 * decorations appear. The row keeps no state of its own.
 */
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { RowAction } from '@/components/ui/RowAction';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PackPill } from '../PackPill';
import { PackRow } from '../PackRow';
import { SaleRibbon } from '../SaleRibbon';
import { PackPrice } from './PackPrice';
import { packMarks } from './packMarks';
import { SaleStamp } from './SaleStamp';

interface Props {
  pack: PackTemplate;
  /**
   * Given to the whole row. The "View Pack" action inside gets no handler, so it relies on the
   * press reaching the row.
   */
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Width of the image, margins and padding next to the details. */
const SPACE_BESIDE_DETAILS = 160;

export function PackStoreItem({ pack, onPress, style }: Props) {
  // The details get a fixed width, so that long names and descriptions wrap beside the image. On a
  // window 390 wide, they get 390 - 160 = 230. The hook renders the row again when the window size
  // changes.
  const { width } = useWindowDimensions();
  // The soon, sold out, few left and in stock marks exclude each other, but the spinner mark is
  // independent of them: a pack can show both IN STOCK and SPINNER. A spinner pack shows neither a
  // price nor the number left. The saving is compared with undefined, so a saving of 0 would still
  // show the ribbon and the stamp.
  const { isSoon, isSoldOut, isFewLeft, isInStock, isSpinner, saving } = packMarks(pack);
  return (
    <PackRow onPress={onPress} style={style}>
      {saving !== undefined && <SaleRibbon />}
      <View style={styles.image}>
        <PackTemplateImage packTemplate={pack} thumbnail />
      </View>
      <View style={{ width: width - SPACE_BESIDE_DETAILS }}>
        <View style={styles.pills}>
          {isInStock && (
            <PackPill text="IN STOCK" translationKey="label_inStock" background={colors.inactive60} />
          )}
          {isSpinner && (
            <PackPill
              text="SPINNER"
              translationKey="label_spinner"
              color={colors.darkPurple}
              background={colors.greyText}
            />
          )}
          {isSoldOut && (
            <PackPill
              text="SOLD OUT"
              translationKey="label_soldOut"
              color={colors.darkPink}
              background={colors.darkPink30}
            />
          )}
          {isSoon && <PackPill text="SOON" translationKey="label_soon" background={colors.lighterPurple} />}
        </View>
        <Text style={styles.name}>{pack.name}</Text>
        <Text style={styles.description}>{pack.description}</Text>
        {!isSpinner && (
          <View style={styles.priceRow}>
            <PackPrice pack={pack} />
            {isInStock && (
              <View style={styles.action}>
                <RowAction label="View Pack" />
              </View>
            )}
          </View>
        )}
        {isFewLeft && !isSpinner && (
          <View style={styles.left}>
            <PackPill
              text={`ONLY ${pack.inventoryCount} LEFT!`}
              color={colors.darkPink}
              background={colors.lightPurple}
            />
          </View>
        )}
      </View>
      {saving !== undefined && (
        <View style={styles.stamp}>
          <SaleStamp saving={saving} />
        </View>
      )}
    </PackRow>
  );
}

/**
 * The stamp is positioned absolutely, so it takes no space from the image or the details. It also
 * comes last in the row, which draws it above them. The automatic margin pushes the action to the
 * right end of the price row.
 */
const styles = StyleSheet.create({
  image: { width: 80, height: 140, alignItems: 'center' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, marginBottom: space.s },
  stamp: { position: 'absolute', left: 56, bottom: space.s },
  name: texts.name,
  description: texts.body,
  priceRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    marginTop: space.s,
  },
  action: { marginLeft: 'auto' },
  left: { flexDirection: 'row', marginTop: space.s },
});
