import background from '@assets/images/backgrounds/game/rosters_BG.png';
import { StyleSheet } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { manageRosters } from '../../manageRosters';

export function RostersTile({ width }: { width: number }) {
  return (
    <DebouncedButton onPress={manageRosters} style={[styles.tile, { width }]}>
      <PlatformImage source={background} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Text style={styles.label}>MANAGE</Text>
      <Text style={texts.name}>My Rosters</Text>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  tile: {
    height: 180,
    justifyContent: 'flex-end',
    padding: space.m,
    overflow: 'hidden',
    borderRadius: corner.card,
    backgroundColor: colors.darkPurple,
  },
  label: { ...texts.label, color: colors.transwhite70 },
});
