/*
 * Lists the raw statistics in the groups and order of `BREAKDOWN`, with a header above each group.
 * The look only changes the styles of the rows; the headers are the same on all cards.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { StatsLook } from './looks';
import { BREAKDOWN, type Statistics } from './statistics';

/**
 * A missing statistic shows a plain 0 without its suffix, while one that is really 0 shows "0%" if
 * its suffix is a percent sign.
 */
export function Breakdown({ stats, look }: { stats: Statistics; look: StatsLook }) {
  // Titles of groups, and `stat` within a group, serve as keys and must stay unique.
  return BREAKDOWN.map(({ title, rows }) => (
    <View key={title} style={styles.group}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {rows.map(({ title: rowTitle, stat, suffix = '' }) => (
        <View key={stat} style={styles.row}>
          <Text style={[styles.rowTitle, look.rowTitle]}>{rowTitle}</Text>
          <Text style={look.rowValue}>{stats.has(stat) ? `${stats.get(stat)}${suffix}` : 0}</Text>
        </View>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  group: { marginTop: space.l },
  title: {
    ...fontWeightBlack(),
    marginBottom: space.xs,
    fontSize: 18,
    color: colors.white,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: 24 },
  rowTitle: { flex: 1, fontSize: 12 },
});
