/*
 * Shows the current category as a row with its icon and label, and opens the category switch when
 * pressed. The label comes from a fixed table and the icon and color from a query, so the row can
 * already be read and pressed while the category is loading.
 */
import moreIcon from '@assets/images/icons/more_icon.png';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategory } from '@/data/queryHooks';
import { openCategorySwitch } from '@/routes/nav';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

/**
 * Keyed by category id. Ids that aren't listed, such as 3, get the label Welcome.
 */
const LABELS = new Map([
  [1, 'Loadout (CSGO)'],
  [2, 'Streamers'],
  [4, 'PUBG Mobile'],
]);

export function CategoryRow({ categoryId }: { categoryId: number }) {
  // Undefined until loaded. The icon then falls back to a fixed image, which also replaces an
  // empty URL.
  const { data: category } = useCategory(categoryId);
  const label = LABELS.get(categoryId) ?? 'Welcome';
  // Category 1 shows its icon without a colored circle, whatever color its data has. For the
  // others the circle has no color until the category has loaded.
  const background = categoryId === 1 ? colors.transparent : category?.color;
  return (
    <DebouncedButton
      accessibilityLabel={`${label}, ${t('label_switchCategory', 'switch category')}`}
      onPress={openCategorySwitch}
      style={styles.row}
    >
      <View style={[styles.circle, { backgroundColor: background }]}>
        <PlatformImage
          source={imageSource(category?.iconUrl || '/category/streamer-2.png')}
          contentFit="contain"
          style={styles.icon}
        />
      </View>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.more}>
        <PlatformImage
          source={moreIcon}
          contentFit="contain"
          tintColor={colors.inactive}
          style={styles.icon}
        />
      </View>
    </DebouncedButton>
  );
}

/**
 * The icon on the right is 20 wide in a box of 36, which leaves 8 free on each side. The smaller
 * right padding makes up for such room, so that the icon doesn't look further from the edge than
 * the rest. The label's flex pushes that box to the right.
 */
const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingLeft: space.page,
    paddingRight: space.page - space.s,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightPurple,
  },
  circle: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  icon: { width: 20, height: 20 },
  label: { ...texts.figure, flex: 1, textTransform: 'uppercase' },
  more: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
