import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { PackPill } from '../PackPill';
import { PackRow } from '../PackRow';
import { SaleRibbon } from '../SaleRibbon';
import { PackPrice } from './PackPrice';
import { packMarks } from './packMarks';
import { SaleStamp } from './SaleStamp';

interface Props {
  pack: PackTemplate;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Picture, margins and inner space beside the details. */
const BESIDE = 160;

/** One pack of the store. */
export function PackStoreItem({ pack, onPress, style }: Props) {
  const { width } = useWindowDimensions();
  const { isSoon, isSoldOut, isFewLeft, isInStock, isSpinner, saving } = packMarks(pack);
  return (
    <PackRow name={pack.name} onPress={onPress} style={style}>
      {saving !== undefined && <SaleRibbon />}
      <View style={styles.picture}>
        <PackTemplateImage packTemplate={pack} thumbnail />
      </View>
      <View style={{ width: width - BESIDE }}>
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
              <View style={styles.view}>
                <Text style={styles.viewText}>View Pack</Text>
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

const styles = StyleSheet.create({
  picture: { width: 80, height: 140, marginRight: 16, alignItems: 'center' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 8 },
  stamp: { position: 'absolute', left: 56, bottom: 10 },
  name: { color: colors.white, fontSize: 15, lineHeight: 20, ...fontWeightBlack() },
  description: { marginTop: 2, fontSize: 11, lineHeight: 16 },
  priceRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginTop: 10,
  },
  left: { marginTop: 10 },
  view: {
    height: 28,
    justifyContent: 'center',
    marginLeft: 'auto',
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.darkPink,
  },
  viewText: { color: colors.white, fontSize: 10, textTransform: 'uppercase', ...fontWeightBlack() },
});
