import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export interface ActionListItem {
  /** Unlike the others' in the list. */
  label: string;
  icon?: ImageRequireSource;
  /** Absent: the row only tells something. */
  handlePress?: () => void;
  /** Only active rows are shown. */
  active: boolean;
  /** Drawn faintly. */
  disabled?: boolean;
  /** The service is being asked for it. */
  busy?: boolean;
}

/** What can be done with an item, one below the other. */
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
          style={[styles.row, disabled && styles.faint]}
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
  faint: { opacity: 0.5 },
  icon: { width: 20, height: 20, tintColor: colors.darkGreen },
  label: { ...texts.name, flex: 1, textTransform: 'uppercase' },
});
