import { StyleSheet, View } from 'react-native';
import { bonusText } from '@/components/rosters/StatBonusChip';
import { Panel } from '@/components/ui/Panel';
import type { GameSide } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';

interface Props {
  user1: GameSide;
  user2: GameSide;
}

const BONUSES = [
  ['MAP BONUS', 'mapBonus'],
  ['TEAM CHEMISTRY', 'teamChemistry'],
  ['ROLE CHEMISTRY', 'roleChemistry'],
  ['COUNTRY CHEMISTRY', 'countryChemistry'],
] as const;

/** Rounded, or a floating-point error could turn a sum of 0 into a tiny bonus. */
const totalOf = ({ roster }: GameSide) =>
  Number(BONUSES.reduce((sum, [, field]) => sum + (roster[field] ?? 0), 0).toFixed(4));

export function Bonuses({ user1, user2 }: Props) {
  return (
    <Panel style={styles.panel}>
      <Text style={styles.title}>DECK RATING</Text>
      {BONUSES.map(([name, field]) => (
        <Row key={field} name={name} one={user1.roster[field]} other={user2.roster[field]} />
      ))}
      <View style={styles.line} />
      <Row name="OVERALL RATING" one={totalOf(user1)} other={totalOf(user2)} />
    </Panel>
  );
}

const Row = ({ name, one, other }: { name: string; one?: number; other?: number }) => (
  <View style={styles.row}>
    <Bonus value={one} />
    <Text style={styles.name}>{name}</Text>
    <Bonus value={other} />
  </View>
);

export function MapBonus({ side }: { side: GameSide }) {
  return (
    <View style={styles.map}>
      <Text style={texts.label}>MAP BONUS</Text>
      <Bonus value={side.roster.mapBonus} none="NONE" />
    </View>
  );
}

function Bonus({ value = 0, none }: { value?: number; none?: string }) {
  const look = value > 0 ? styles.gain : value < 0 ? styles.loss : styles.none;
  return <PrintedText style={[styles.value, look]}>{(value === 0 && none) || bonusText(value)}</PrintedText>;
}

const styles = StyleSheet.create({
  panel: { gap: space.s },
  title: { ...texts.section, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { ...texts.label, flex: 1, textAlign: 'center' },
  line: { height: 1, backgroundColor: colors.transwhite10 },
  map: { flex: 1, alignItems: 'center', gap: space.xs },
  value: {
    ...texts.figure,
    minWidth: 64,
    paddingVertical: 2,
    borderRadius: corner.badge,
    overflow: 'hidden',
    textAlign: 'center',
  },
  gain: { backgroundColor: colors.darkGreen },
  loss: { backgroundColor: colors.darkPink },
  none: { color: colors.inactive },
});
