/*
 * Lays out one side of a match as a row without any state of its own: the level notches above the
 * avatar and rating badge, then the children at the opposite end. Rating and level are passed on
 * as they come, even if undefined.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { space } from '@/theme/scale';

interface Props {
  avatar: ReactNode;
  rating?: number;
  level?: number;
  children: ReactNode;
  /**
   * Applied after the row's own style, so it wins: `flexDirection: 'row-reverse'`, for example,
   * moves the player to the right.
   */
  style?: StyleProp<ViewStyle>;
}

export const SideRow = ({ avatar, rating, level, children, style }: Props) => (
  <View style={[styles.row, style]}>
    <View style={styles.player}>
      <RosterLevelNotches rating={rating} rosterLevel={level} size={21} />
      <View style={styles.rating}>
        {avatar}
        <RosterRatingBadge rating={rating} rosterLevel={level} />
      </View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  player: { alignItems: 'center', gap: space.xs },
  rating: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
