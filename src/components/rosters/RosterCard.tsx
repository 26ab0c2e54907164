import { StyleSheet } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { RosterGradient, RosterHeading, RosterTile, type RosterTileProps } from './RosterTile';

/** A roster on its own, with a header like a name plate. */
export function RosterCard({ warning, headerStyle, ...tile }: RosterTileProps) {
  const { roster, active } = tile;
  return (
    <RosterTile
      {...tile}
      ground={colors.darkerPurple}
      header={
        <RosterHeading
          roster={roster}
          warning={warning}
          nameStyle={styles.name}
          badge={{ size: 48, fontSize: 22 }}
          ground={<RosterGradient roster={roster} active={active} style={styles.gradient} />}
          style={[styles.header, headerStyle]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  header: {
    // The rating's ring keeps clear of the edges.
    paddingVertical: space.xs,
    borderTopLeftRadius: corner.inner,
    borderTopRightRadius: corner.inner,
    backgroundColor: colors.darkPurple,
  },
  gradient: { opacity: 0.3 },
  name: { ...fontWeightBlack(), fontSize: 18 },
});
