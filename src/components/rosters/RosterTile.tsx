/*
 * Lays out a roster as a tinted tile with a header, a row of cards and an optional footer.
 * `RosterTile` is the frame; its callers choose the background and pass a finished header, usually
 * built with `RosterHeading`. Rating and level flow from the roster into the gradient, the notches
 * and the badge. Whether the tile can be pressed is decided once, in `RosterTile`, and passed down
 * to the cards.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { CardTemplate, PveRoster, UltimateTeamRoster } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { t } from '@/translations/t';
import { RosterCards } from './RosterCards';
import { RosterLevelNotches } from './RosterLevelNotches';
import { RosterRatingBadge } from './RosterRatingBadge';
import { getRosterOVRColor } from './rating';

/**
 * Only the fields shared by user and PVE rosters are required, so both kinds fit.
 */
export interface RosterTileProps {
  roster: Pick<UltimateTeamRoster | PveRoster, 'id' | 'name' | 'rating' | 'level'> & {
    cards: readonly { card: PveRoster['cards'][number]['card'] }[];
  };
  containerWidth: number;
  /** Templates of the cards. `Card` loads the ones that are missing here. */
  cardTemplates?: readonly CardTemplate[];
  active?: boolean;
  warning?: boolean;
  /** Whether the roster belongs to the service, not to a user. If so, low mint numbers aren't marked. */
  isPVE?: boolean;
  onPress?: () => void;
  /** Shows empty slots if there are fewer than five cards. They are buttons, unless the whole tile is one. */
  onPressEmptySlot?: () => void;
  footer?: ReactNode;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
}

/**
 * `background` and `header` are required here because `RosterCard` and `RosterRow` supply them
 * themselves instead of asking their callers.
 */
interface Props extends RosterTileProps {
  disabled?: boolean;
  background: string;
  header: ReactNode;
}

/**
 * Runs from left to right, from a color for the active state to the color of the rating. It fills
 * its parent and must be rendered before its siblings, or it would cover them. Callers set the
 * opacity through `style`.
 */
export function RosterGradient({
  roster,
  active,
  style,
}: Pick<RosterTileProps, 'roster' | 'active' | 'style'>) {
  return (
    <LinearGradient
      colors={[active ? colors.darkGreen60 : colors.midPurple, getRosterOVRColor(roster.rating)]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[StyleSheet.absoluteFill, style]}
    />
  );
}

/** The common part of `RosterCard` and `RosterRow`. */
export function RosterTile({
  roster,
  active = false,
  isPVE = false,
  onPress,
  disabled = false,
  background,
  header,
  footer,
  style,
  ...cards
}: Props) {
  // A disabled tile is a plain view even if it has an `onPress`. The cards need to know the
  // result, since buttons can't be nested: inside of a pressable tile, empty slots are only drawn.
  const isButton = onPress !== undefined && !disabled;
  const content = (
    <>
      <RosterGradient roster={roster} active={active} style={styles.gradient} />
      {header}
      <View style={styles.cards}>
        <RosterCards {...cards} cards={roster.cards} isPVE={isPVE} isInButton={isButton} />
      </View>
      {footer}
    </>
  );
  if (!isButton) {
    return (
      <View style={[styles.tile, { backgroundColor: background }, disabled && styles.disabled, style]}>
        {content}
      </View>
    );
  }
  // The green background and the selected state belong to the pressable tile only. In a plain
  // tile, `active` shows just in the gradient.
  return (
    <DebouncedButton
      accessibilityState={{ selected: active }}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: active ? colors.darkGreen20 : background }, style]}
    >
      {content}
    </DebouncedButton>
  );
}

interface HeadingProps extends Pick<RosterTileProps, 'roster' | 'warning' | 'style'> {
  nameStyle: StyleProp<TextStyle>;
  badge: { size: number; fontSize: number };
  background?: ReactNode;
  belowName?: ReactNode;
}

/**
 * A missing rating becomes 0 here, so the badge shows "0" instead of staying empty. The name
 * column takes all the width that is left, which pushes the notches and the badge to the right
 * edge.
 */
export function RosterHeading({
  roster: { name, rating = 0, level },
  warning,
  nameStyle,
  badge,
  background,
  belowName,
  style,
}: HeadingProps) {
  return (
    <View style={[styles.heading, style]}>
      {background}
      {warning && (
        <View accessible role="img" accessibilityLabel={t('label_warning', 'Warning')} style={styles.warning}>
          <PrintedText style={styles.warningSign}>!</PrintedText>
        </View>
      )}
      <View style={styles.nameColumn}>
        {/* Doesn't follow the phone's font size: on small phones, larger words wouldn't fit beside the level. */}
        <PrintedText numberOfLines={3} style={[styles.name, nameStyle]}>
          {name}
        </PrintedText>
        {belowName}
      </View>
      <RosterLevelNotches rating={rating} rosterLevel={level} />
      <RosterRatingBadge rating={rating} rosterLevel={level} {...badge} />
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the tile cuts the header and the gradient to its rounded corners.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: corner.inner, overflow: 'hidden' },
  disabled: { opacity: 0.6 },
  gradient: { opacity: 0.2, borderRadius: corner.inner },
  cards: { paddingVertical: space.s },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 44,
    paddingHorizontal: space.m,
  },
  nameColumn: { flex: 1, alignItems: 'flex-start', gap: 2, paddingVertical: space.s },
  name: { color: colors.white },
  warning: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  warningSign: { ...fontNumberBold(), fontSize: 12, color: colors.white },
});
