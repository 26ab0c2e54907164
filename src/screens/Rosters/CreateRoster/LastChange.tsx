/*
 * Shows a bar of pills with the differences that the last change made to the roster, as worked out
 * by `useLastEffects`. Without differences there is no bar.
 */
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { BonusPill } from '@/components/rosters/BonusPill';
import { riseIn } from '@/components/ui/entrances';
import type { UltimateTeamRoster } from '@/data/records';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { useLastEffects } from './effects';

/** Belongs at the bottom of the screen, where no toast covers it. */
export function LastChange({ roster }: { roster: UltimateTeamRoster }) {
  // The hook keeps the earlier roster in its state, so this component has to stay mounted between
  // changes. After a new mount, the roster is compared with itself and the result is empty.
  const effects = useLastEffects(roster);
  if (effects.length === 0) return null;
  return (
    // Runs the entrance animation again when the values change.
    <Animated.View
      key={effects.map(({ value }) => value).join()}
      accessibilityLiveRegion="polite"
      style={[styles.bar, riseIn(300)]}
    >
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.effects}>
        {effects.map(({ label, value, mood }) => (
          <BonusPill key={label} label={label} value={value} mood={mood} />
        ))}
      </ScrollView>
    </Animated.View>
  );
}

/**
 * `flexGrow` stretches the content to the full width, so a few pills are centered while a longer
 * row can still scroll.
 */
const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: colors.midPurple, paddingTop: space.s },
  effects: { flexGrow: 1, gap: space.s, justifyContent: 'center', paddingHorizontal: space.page },
});
