/*
 * Shows a roster's level, its card level bonus and its rating on top of a faint gradient that ends
 * in the rating's colour. The level part is a button that opens the explanation of roster levels;
 * the rating badge beside it is outside the button. All values come from the roster passed in.
 */
import infoIcon from '@assets/images/icons/info_icon.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { getRosterOVRColor } from '@/components/rosters/rating';
import { StatBonusChip } from '@/components/rosters/StatBonusChip';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { UltimateTeamRoster } from '@/data/records';
import { openUpgradeInfo } from '@/routes/rosters';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';

/**
 * A roster without a rating or level is shown with 0 for each. `stats` has no default, so the
 * bonus chip may get undefined as its value.
 */
export function RosterLevelHeader({
  roster: { rating = 0, level = 0, stats },
}: {
  roster: UltimateTeamRoster;
}) {
  // The gradient is drawn first so that it lies behind the rest, and equal y values make it run
  // from left to right. The button's label combines the level with the question it answers, as in
  // "ROSTER LEVEL 3, What is the roster level?", so a screen reader tells what pressing it
  // explains.
  return (
    <View style={styles.header}>
      <LinearGradient
        colors={[colors.midPurple, getRosterOVRColor(rating)]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.gradient}
      />
      <DebouncedButton
        accessibilityLabel={`${t('label_rosterLevel', 'ROSTER LEVEL')} ${level}, ${t('rosters_whatIsRosterLevelQuestion', 'What is the roster level?')}`}
        onPress={openUpgradeInfo}
        style={styles.level}
      >
        <View style={styles.line}>
          <StatBonusChip
            label={`${t('label_rosterLevel', 'ROSTER LEVEL')} ${level}`}
            value={stats?.cardLevel}
            showValue
            accent={colors.darkGreen}
          />
          <PlatformImage source={infoIcon} tintColor={colors.darkGreen} style={styles.info} />
        </View>
        <RosterLevelNotches rating={rating} rosterLevel={level} size={18} />
      </DebouncedButton>
      <RosterRatingBadge rating={rating} rosterLevel={level} size={48} fontSize={22} />
    </View>
  );
}

/**
 * The absolute gradient takes no part in the row's layout, so `space-between` pushes just the
 * button and the badge apart. Its opacity doesn't affect them, as they are siblings and not
 * children.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
    paddingVertical: space.m,
    paddingHorizontal: space.page,
  },
  gradient: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  level: { gap: space.s },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  info: { width: 16, height: 16 },
});
