/*
 * Draws one category as a pressable tile with a tinted background, its icon and name, and a Switch
 * pill. The tile's position in the list staggers its entrance, and the sign inside follows after
 * the tile itself. Pressing anywhere on the tile calls the same handler, as the pill is only
 * decoration.
 */
import flipIcon from '@assets/images/icons/flip_icon.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { growIn } from '@/components/ui/entrances';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Category } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightSemiBold } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  category: Category;
  /**
   * Position in the list, starting at 0. It is used only to time the entrance.
   */
  index: number;
  onPress: () => void;
}

/**
 * The label for accessibility is the plain name, so the suffix that category 1 gets on screen
 * isn't part of it.
 */
export function CategoryTile({ category: { id, name, iconUrl, color }, index, onPress }: Props) {
  // The second argument of `growIn` rises by 100 with each tile. The first tile uses 300 and its
  // sign 600; the fourth, with index 3, uses 600 and 900. The sign thus stays 300 behind its tile.
  return (
    <Animated.View style={[styles.tile, growIn(300, 100 * index + 300)]}>
      <DebouncedButton accessibilityLabel={name} onPress={onPress} style={styles.button}>
        <LinearGradient colors={[colors.darkPurple, color]} style={styles.shade} />
        <Animated.View style={[styles.sign, growIn(300, 100 * index + 600)]}>
          <View style={styles.holder}>
            <PlatformImage source={imageSource(iconUrl)} contentFit="contain" style={styles.icon} />
          </View>
          <Text style={styles.name}>
            {name}
            {id === 1 && ' (CSGO)'}
          </Text>
        </Animated.View>
        <View style={styles.pill}>
          <PlatformImage
            source={flipIcon}
            contentFit="contain"
            tintColor={colors.white}
            style={styles.pillIcon}
          />
          <Text style={styles.pillLabel}>Switch</Text>
        </View>
      </DebouncedButton>
    </Animated.View>
  );
}

/**
 * The shade fills the button and comes before the sign and the pill, so both are drawn over it.
 * `overflow: 'hidden'` clips it to the rounded corners. The 40 wide icon is centred in a 48 wide
 * holder, which leaves 4 on each side.
 */
const styles = StyleSheet.create({
  tile: {
    height: 200,
    margin: space.s,
    overflow: 'hidden',
    borderRadius: corner.inner,
    backgroundColor: colors.midPurple,
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  shade: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  sign: { alignItems: 'center', paddingHorizontal: space.s },
  holder: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  icon: { width: 40, height: 40 },
  name: {
    ...fontNumberBold(),
    marginTop: space.s,
    fontSize: 12,
    lineHeight: 18,
    color: colors.white,
    textAlign: 'center',
    textTransform: 'uppercase',
    textShadowColor: colors.black,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  pill: {
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginTop: space.m,
    paddingHorizontal: space.s,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: corner.round,
    opacity: 0.5,
  },
  pillIcon: { width: 12, height: 12 },
  pillLabel: { ...texts.label, ...fontWeightSemiBold(), color: colors.white },
});
