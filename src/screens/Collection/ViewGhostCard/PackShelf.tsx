/*
 * Lays packs out in a sideways scrolling shelf, where a press opens the pack's page. Packs that
 * are out of stock stay in place and can still be pressed, but are covered by a label.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { PackTemplate } from '@/data/records';
import { openPackPage } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { isOutOfStock } from './packAvailability';

/**
 * The caller supplies the time, so that all packs are judged at the same moment as in the rest of
 * the page.
 */
export function PackShelf({ packs, now }: { packs: readonly PackTemplate[]; now: number }) {
  // Four widths fill the window, before gaps and padding. In a window of 400 points, a pack is 100
  // wide and about 169 tall.
  const width = useWindowDimensions().width / 4;
  // The accessibility label stands in for the button's content, so it has to mention the stock as
  // well.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.shelf}>
      {packs.map((pack) => (
        <DebouncedButton
          key={pack.id}
          accessibilityLabel={isOutOfStock(pack, now) ? `${pack.name}, Out Of Stock` : pack.name}
          onPress={() => openPackPage(pack.id, pack)}
          style={{ width, height: width / 0.59 }}
        >
          <PackTemplateImage packTemplate={pack} width={width} thumbnail />
          {isOutOfStock(pack, now) && (
            <View style={styles.cover}>
              <Text style={styles.pill}>Out Of Stock</Text>
            </View>
          )}
        </DebouncedButton>
      ))}
    </ScrollView>
  );
}

/**
 * The pill needs its hidden overflow because iOS doesn't otherwise clip a text's background to
 * rounded corners.
 */
const styles = StyleSheet.create({
  shelf: { gap: space.m, paddingHorizontal: space.page },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.inner,
    backgroundColor: colors.darkerPurple75,
  },
  pill: {
    ...fontWeightBold(),
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: colors.darkPink,
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.darkPink40,
    color: colors.white,
    fontSize: 8,
    textTransform: 'uppercase',
  },
});
