/*
 * Wraps the shared counted tab bar for the PVP challenges screen and takes its numbers from the
 * two lists of open challenges in the store.
 */
import { StyleSheet } from 'react-native';
import { CountedTabBar } from '@/components/ui/CountedTabBar';
import type { TabBarComponentProps } from '@/components/ui/TabBarComponent';
import { useAppSelector } from '@/core/store';
import { colors } from '@/theme/colors';

/** Shows how many incoming and outgoing challenges have been loaded so far. */
export function ChallengeTabBar(props: TabBarComponentProps) {
  const { incomingChallenges, outgoingChallenges } = useAppSelector(
    ({ screens }) => screens.game.PVPChallenges,
  );
  // The keys are those of the screen's tabs; `history` gets no count. A list without `items`
  // counts as 0.
  const counts = new Map([
    ['incoming', incomingChallenges.items?.length ?? 0],
    ['outgoing', outgoingChallenges.items?.length ?? 0],
  ]);
  return <CountedTabBar {...props} counts={counts} color={colors.darkGreen} style={styles.bar} />;
}

const styles = StyleSheet.create({ bar: { marginHorizontal: 0 } });
