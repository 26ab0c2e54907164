import { StyleSheet, View } from 'react-native';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import type { GameSide } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { chanceOf } from '../match/sides';

interface Props {
  user1: GameSide;
  user2: GameSide;
}

export function Chances({ user1, user2 }: Props) {
  const [one, other] = [chanceOf(user1), chanceOf(user2)];
  const bar = (chance: number, isFavored: boolean) => (
    <View
      style={[styles.bar, { flex: chance, backgroundColor: isFavored ? colors.darkGreen : colors.darkPink }]}
    >
      <PrintedText numberOfLines={1} style={texts.figure}>{`${Math.round(chance)}%`}</PrintedText>
    </View>
  );
  return (
    <View style={styles.row}>
      <RosterRatingBadge
        rating={user1.roster.rating}
        rosterLevel={user1.roster.level}
        size={56}
        fontSize={24}
      />
      <View style={styles.middle}>
        <Text style={styles.title}>WIN PERCENTAGE</Text>
        <View style={styles.bars}>
          {bar(one, one >= other)}
          {bar(other, other > one)}
        </View>
      </View>
      <RosterRatingBadge
        rating={user2.roster.rating}
        rosterLevel={user2.roster.level}
        size={56}
        fontSize={24}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  middle: { flex: 1, gap: space.s },
  title: { ...texts.label, textAlign: 'center' },
  bars: { flexDirection: 'row', borderRadius: corner.badge, overflow: 'hidden' },
  bar: { minWidth: 44, alignItems: 'center', paddingVertical: 3 },
});
