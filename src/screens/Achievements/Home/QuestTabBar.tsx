import { StyleSheet, View } from 'react-native';
import { TabBarComponent, type TabBarComponentProps } from '@/components/ui/TabBarComponent';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { claimableCounts } from './claimableCounts';

/** Each tab tells how many rewards wait in it. */
export function QuestTabBar(props: TabBarComponentProps) {
  const counts = useAppSelector(({ screens }) => screens.achievements.Home.achievements);
  const claimable = claimableCounts(counts);
  const withBadge = [...claimable].filter(([, count]) => count > 0);
  return (
    <TabBarComponent
      {...props}
      style={styles.bar}
      tabStyle={styles.tab}
      indicatorStyle={styles.pill}
      options={Object.fromEntries(withBadge.map(([key]) => [key, { labelStyle: styles.labelBesideBadge }]))}
      renderBadge={({ route }) => {
        const count = claimable.get(route.key) ?? 0;
        return count > 0 ? (
          <View style={styles.badge}>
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
    backgroundColor: colors.negative,
  },
  count: { color: colors.white, fontSize: 11, fontFamily: 'Russo One' },
});
