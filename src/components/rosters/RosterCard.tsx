import { StyleSheet } from 'react-native';
import { fittingFontSize } from '@/components/cards/faces/FittedText';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { RosterGradient, RosterHeading, RosterTile, type RosterTileProps } from './RosterTile';

/** The width of everything else in the header: its padding, the level, the rating and the gaps. */
const WIDTH_BESIDE_NAME = 192;
const WARNING_WIDTH = 24 + space.s;

/** Returns a font size from 14 to 18, to fit the name on one line if possible, or down to 10 for a long word. */
function nameSize(name: string, maxWidth: number): number {
  const lineSize = Math.max(14, fittingFontSize(name, 18, maxWidth));
  // In this font, words can be up to 10% wider than estimated.
  const wordSizes = name.split(' ').map((word) => fittingFontSize(word, lineSize, 0.9 * maxWidth));
  return Math.max(10, Math.min(...wordSizes));
}

/** In lists, use `RosterRow`. */
export function RosterCard({ warning, headerStyle, ...tile }: RosterTileProps) {
  const { roster, active, containerWidth } = tile;
  const maxWidth = containerWidth - WIDTH_BESIDE_NAME - (warning ? WARNING_WIDTH : 0);
  return (
    <RosterTile
      {...tile}
      background={colors.darkerPurple}
      header={
        <RosterHeading
          roster={roster}
          warning={warning}
          nameStyle={[styles.name, { fontSize: nameSize(roster.name, maxWidth) }]}
          badge={{ size: 48, fontSize: 22 }}
          background={<RosterGradient roster={roster} active={active} style={styles.gradient} />}
          style={[styles.header, headerStyle]}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  header: {
    // Keeps the ring around the rating away from the edges.
    paddingVertical: space.xs,
    borderTopLeftRadius: corner.inner,
    borderTopRightRadius: corner.inner,
    backgroundColor: colors.darkPurple,
  },
  gradient: { opacity: 0.3 },
  name: { ...fontWeightBlack(), lineHeight: 22 },
});
