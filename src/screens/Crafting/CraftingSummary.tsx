/*
 * A small pill-shaped button with an icon and a label that opens the crafting screen.
 */
import craftingIcon from '@assets/images/icons/crafting_icon.png';
import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { openCrafting } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';

export function CraftingSummary() {
  // The pill may be as low as 26, so hitSlop extends the area that reacts to touches beyond its
  // edges. The arrow function keeps the press event from being passed to openCrafting as an
  // argument.
  return (
    <DebouncedButton hitSlop={space.s} onPress={() => openCrafting()} style={styles.pill}>
      <PlatformImage source={craftingIcon} contentFit="contain" style={styles.icon} />
      <Text style={styles.label}>CRAFTING</Text>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  icon: { width: 18, height: 18, tintColor: colors.white },
  label: { ...fontNumberBold(), fontSize: 10, lineHeight: 14, color: colors.white },
});
