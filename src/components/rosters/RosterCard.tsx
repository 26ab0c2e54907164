import { StyleSheet } from 'react-native';
import { fittingSize } from '@/components/cards/faces/FittedText';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { RosterGradient, RosterHeading, RosterTile, type RosterTileProps } from './RosterTile';

/** The width of everything else in the header: its padding, the notches, the rating and the gaps. */
const BESIDE_NAME = 192;
const WARNING = 24 + space.s;

/** From 18 down to 14 points, to fit on one line. A longer name wraps, and is smaller only to keep its words whole. */
function nameSize(name: string, room: number): number {
  const onOneLine = fittingSize(name, 18, room);
  if (onOneLine >= 14) return onOneLine;
  return Math.max(10, Math.min(...name.split(' ').map((word) => fittingSize(word, 14, room))));
}

/** A roster on its own, with a header like a name plate. */
export function RosterCard({ warning, headerStyle, ...tile }: RosterTileProps) {
  const { roster, active, containerWidth } = tile;
  const room = containerWidth - BESIDE_NAME - (warning ? WARNING : 0);
  return (
    <RosterTile
      {...tile}
      ground={colors.darkerPurple}
      header={
        <RosterHeading
          roster={roster}
          warning={warning}
          nameStyle={[styles.name, { fontSize: nameSize(roster.name, room) }]}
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
  name: { ...fontWeightBlack(), lineHeight: 22 },
});
