/*
 * A button that leads to the user's packs and shows in a badge how many there are in the current
 * category.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import { viewOwnedPacks } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function OwnedPacksButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const categoryId = useCategoryId();
  // Shows 0 until the count has loaded, and also if loading fails without earlier data, so a 0
  // doesn't prove that the user has no packs.
  const { data: count = 0 } = useUserPacksCount(categoryId);
  return (
    <PillButton
      label="PACKS"
      translationKey="label_packs"
      onPress={viewOwnedPacks}
      style={[styles.button, style]}
    >
      <View style={styles.badge}>
        <Text style={styles.count}>{String(count)}</Text>
      </View>
    </PillButton>
  );
}

/**
 * The badge's minimum width equals its height, so a short count such as 3 sits in a circle, while
 * a longer one widens the badge into a pill.
 */
const styles = StyleSheet.create({
  button: { paddingLeft: space.l, paddingRight: space.s },
  badge: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen,
  },
  count: { ...texts.label, ...fontNumberBold(), color: colors.white },
});
