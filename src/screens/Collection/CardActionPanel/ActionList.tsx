/*
 * Draws a column of action buttons from plain descriptions. Callers may list every action they
 * know and leave the choice to `active`, so they need no conditions around the rows.
 */
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export interface ActionListItem {
  /** Must be unique in the list. */
  label: string;
  /**
   * Tinted in one colour by the style, so only its shape shows.
   */
  icon?: ImageRequireSource;
  /**
   * Without it the row can't be pressed, but it keeps its full opacity, unlike a row with
   * `disabled`.
   */
  handlePress?: () => void;
  /** Whether the row is shown. */
  active: boolean;
  /**
   * Blocks presses and dims the row, even if it has a handler.
   */
  disabled?: boolean;
  /**
   * Passed on to the button, for a row whose request is still running.
   */
  busy?: boolean;
}

/**
 * Rows keep the order of `actions`, with the inactive ones left out.
 */
export const ActionList = ({ actions }: { actions: readonly ActionListItem[] }) => (
  <View pointerEvents="box-none" style={styles.list}>
    {actions
      .filter(({ active }) => active)
      .map(({ label, icon, handlePress, disabled = false, busy }) => (
        <DebouncedButton
          key={label}
          disabled={disabled || !handlePress}
          busy={busy}
          onPress={handlePress}
          style={[styles.row, disabled && styles.dimmed]}
        >
          <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
          <Text style={styles.label}>{label}</Text>
        </DebouncedButton>
      ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: space.xs, paddingTop: space.page },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.page,
    backgroundColor: colors.darkerPurple,
  },
  dimmed: { opacity: 0.5 },
  icon: { width: 20, height: 20, tintColor: colors.darkGreen },
  label: { ...texts.name, flex: 1, textTransform: 'uppercase' },
});
