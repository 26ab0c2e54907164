/*
 * Draws a collected player as a pressable row: portrait, role logo, handle and name, and a circle
 * for the percentage of cards owned. The player's flag lies behind these as a faint backdrop.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { flagOf } from '@/components/cards/faces/flag';
import { getRoleLogo } from '@/components/rosters/rating';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { portraitOf } from '../playerPortrait';
import type { CollectedPlayer } from './players';

/**
 * The row doesn't know its collection or screen, so the list supplies the navigation.
 */
interface Props extends CollectedPlayer {
  onPress: () => void;
}

/**
 * Order matters here, as later siblings are painted over earlier ones: the flag, then a gradient
 * that hides it increasingly towards the right, then the content. A missing position is passed to
 * the logo lookup as an empty string.
 */
export const CollectionPlayerRow = ({ player, percentage, onPress }: Props) => (
  <DebouncedButton onPress={onPress} style={styles.row}>
    <PlatformImage source={flagOf(player.country)} contentFit="cover" style={styles.flag} />
    <LinearGradient
      colors={[colors.transparent, colors.darkestPurple]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={StyleSheet.absoluteFill}
    />
    <PlatformImage source={portraitOf(player)} contentFit="contain" style={styles.portrait} />
    <PlatformImage source={getRoleLogo(player.position ?? '')} contentFit="contain" style={styles.role} />
    <View style={styles.names}>
      <Text style={texts.name}>{player.handle}</Text>
      <Text style={texts.note}>{player.name}</Text>
    </View>
    <CompletionCircle percentage={percentage} size={52} width={4} />
  </DebouncedButton>
);

/**
 * The flag is positioned absolutely, so it takes no room in the row's flex layout; the row clips
 * what reaches past its height of 100.
 */
const styles = StyleSheet.create({
  row: {
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingRight: space.page,
    overflow: 'hidden',
  },
  flag: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  portrait: { width: 100, height: 100 },
  role: { width: 20, height: 20, tintColor: colors.white },
  names: { flex: 1 },
});
