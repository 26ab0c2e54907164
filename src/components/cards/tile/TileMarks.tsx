import { type ColorValue, View } from 'react-native';
import { baseRatioOf, scaledStyles } from '../faces/scaledStyles';
import { CardBadges } from './CardBadges';
import { CountPill } from './CountPill';
import { LabelPill } from './LabelPill';

export interface Marks {
  /** Number of copies. Only shown if there are several. */
  count?: number;
  /** Such as "NEED". */
  label?: string;
  labelColor?: ColorValue;
  /** Values of `BADGE_ICONS`. */
  badges?: readonly number[];
}

export function TileMarks({ width, count, label, labelColor, badges = [] }: Marks & { width: number }) {
  const hasColumn = label || badges.length > 0;
  if (!hasColumn && (count ?? 1) <= 1) return null;
  const styles = sheet(baseRatioOf(width));
  return (
    <>
      {hasColumn && (
        <View style={label ? styles.labelled : styles.badges}>
          <LabelPill label={label} labelColor={labelColor} width={width} />
          <CardBadges badges={badges} width={width} />
        </View>
      )}
      <CountPill count={count} width={width} />
    </>
  );
}

const sheet = scaledStyles((fraction) => ({
  badges: { position: 'absolute', left: 4, top: '2%', alignItems: 'flex-start', zIndex: 10 },
  labelled: {
    position: 'absolute',
    left: fraction(64),
    top: fraction(64),
    alignItems: 'flex-start',
    zIndex: 10,
  },
}));
