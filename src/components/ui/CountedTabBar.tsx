/*
 * Wraps TabBarComponent to put a number badge on tabs with a positive count. The same counts
 * decide which labels get a different style, so that label and badge fit side by side. The props
 * that are set here come after the caller's, so they win, except for `style`, which is merged.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TabBarComponent, type TabBarComponentProps } from './TabBarComponent';

interface Props extends TabBarComponentProps {
  /** The number on each tab's badge, by the tab's key. There is no badge for 0. */
  counts: ReadonlyMap<string, number>;
  /** Color of the badges. */
  color?: string;
}

export function CountedTabBar({ counts, color = colors.negative, style, ...props }: Props) {
  // Tabs without a badge get no entry in `options`, so `labelBesideBadge` isn't applied to them.
  const counted = [...counts].filter(([, count]) => count > 0);
  return (
    <TabBarComponent
      {...props}
      style={[styles.bar, style]}
      tabStyle={styles.tab}
      indicatorStyle={styles.pill}
      options={Object.fromEntries(counted.map(([key]) => [key, { labelStyle: styles.labelBesideBadge }]))}
      renderBadge={({ route }) => {
        // A tab whose key is missing from the map is treated like a count of 0 and gets an empty
        // view.
        const count = counts.get(route.key) ?? 0;
        return count > 0 ? (
          <View style={[styles.badge, { backgroundColor: color }]}>
            <Text style={styles.count}>{count}</Text>
          </View>
        ) : (
          <View />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: space.m },
  tab: { paddingHorizontal: space.l },
  pill: { bottom: 10, height: 26 },
  labelBesideBadge: { marginRight: 20, fontSize: 10, ...fontNumberBold() },
  badge: {
    top: 14,
    right: 8,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  count: { color: colors.white, fontSize: 11, fontFamily: 'Russo One' },
});
