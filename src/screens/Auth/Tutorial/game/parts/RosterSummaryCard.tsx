/*
 * Sums up a roster in a panel: a heading with name and rating, a row of card pictures, and pills
 * for the bonuses. The window's width decides the size of the cards, the style of the name and how
 * the bonuses are arranged, including whether zero values are listed.
 */
import { type ImageRequireSource, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BonusPill } from '@/components/rosters/BonusPill';
import { RosterGradient, RosterHeading } from '@/components/rosters/RosterTile';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { corner, space, texts } from '@/theme/scale';

interface Props {
  name: string;
  rating: number;
  /**
   * Roles serve as React keys, so a role may occur only once.
   */
  cards: readonly { role: string; card: ImageRequireSource }[];
  /** In percent. */
  stats: Record<'teamChemistry' | 'mapBonus' | 'countryChemistry' | 'roleChemistry', number>;
}

/** On screens narrower than this, there is only room for bonuses that aren't zero. */
const NARROW_SCREEN = 360;

/**
 * The sign alone decides the mood: 0.25 is good, -0.25 is bad and 0 is neutral.
 */
const moodOf = (value: number) => (value > 0 ? 'good' : value < 0 ? 'bad' : 'neutral');

export function RosterSummaryCard({ name, rating, cards, stats }: Props) {
  const { width } = useWindowDimensions();
  // Leaves 150 points for everything beside five cards: at a width of 390, each is (390 - 150) / 5
  // = 48 wide.
  const card = { width: Math.floor((width - 150) / 5), aspectRatio: 0.673 };
  // A width of exactly 360 doesn't count as narrow.
  const isNarrow = width < NARROW_SCREEN;
  // Gives the heading and its gradient the roster object they take. The card list stays empty
  // because the pictures are drawn below from `cards`.
  const roster = { id: 0, name, rating, level: 0, cards: [] };
  // With the values 0.25, 0, 0.25 and 0, a narrow screen gets two pills and a wider one gets four.
  // If every value is zero, a narrow screen gets none.
  const bonuses = [
    { label: 'CHEMISTRY', value: stats.teamChemistry },
    { label: 'MAP BONUS', value: stats.mapBonus },
    { label: 'COUNTRY', value: stats.countryChemistry },
    { label: 'ROLE PENALTY', value: stats.roleChemistry },
  ].filter(({ value }) => value !== 0 || !isNarrow);
  // Values are already percentages and aren't multiplied: 0.25 reads "+0.25%". Negative numbers
  // bring their own sign, and zero has none. A pill's basis of 48% leaves room for the gap between
  // two in a row, while 100% puts each on its own row.
  return (
    <View style={styles.panel}>
      <RosterHeading
        roster={roster}
        nameStyle={isNarrow ? texts.name : styles.name}
        badge={{ size: 32, fontSize: 14 }}
        background={<RosterGradient roster={roster} style={styles.gradient} />}
        style={styles.heading}
      />
      <View style={styles.cards}>
        {cards.map(({ role, card: image }) => (
          <PlatformImage key={role} source={image} contentFit="contain" style={card} />
        ))}
      </View>
      <View style={styles.bonuses}>
        {bonuses.map(({ label, value }) => (
          <BonusPill
            key={label}
            label={label}
            value={`${value > 0 ? '+' : ''}${value}%`}
            mood={moodOf(value)}
            style={[styles.bonus, { flexBasis: isNarrow ? '100%' : '48%' }]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { borderRadius: corner.inner, backgroundColor: colors.darkerPurple, overflow: 'hidden' },
  name: { ...fontWeightBlack(), fontSize: 16, lineHeight: 24 },
  heading: { minHeight: 38, backgroundColor: colors.darkPurple },
  gradient: { opacity: 0.3 },
  cards: { flexDirection: 'row', justifyContent: 'space-between', padding: space.s },
  bonuses: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingBottom: space.s,
  },
  bonus: { flexGrow: 1, justifyContent: 'space-between' },
});
