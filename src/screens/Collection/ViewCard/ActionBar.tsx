/*
 * Puts a page's content above a centered row of round buttons, built from a list of action
 * descriptions. The bar keeps no state: an item's fields decide whether its button shows text, an
 * icon or both, whether it is highlighted and whether it can be pressed.
 */
import type { ReactNode } from 'react';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

export interface ActionBarItem {
  /** Label for screen readers. Required without a `title`. Must be unique in the bar. */
  label?: string;
  icon?: ImageRequireSource;
  title?: string;
  /**
   * Has three cases: true tints the icon and is announced as selected, false is announced as not
   * selected, and undefined means that the button is no toggle, so no state is announced.
   */
  active?: boolean;
  /** Absent if the button only shows a status. */
  handlePress?: () => void;
}

interface Props {
  /**
   * Shown in the given order. `label`, or else `title`, serves as the React key, so two items with
   * the same one would be confused when the list changes.
   */
  actions: readonly ActionBarItem[];
  children: ReactNode;
}

/** The layout of an item's page, with buttons for its actions at the bottom. */
export function ActionBar({ actions, children }: Props) {
  // The height that the system reserves at the bottom, such as for the home indicator. The larger
  // of this and the normal margin is used, not their sum; with an inset of 0 the margin remains.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      {children}
      <View style={[styles.row, { marginBottom: Math.max(bottom, space.m) }]}>
        {actions.map(({ label, icon, title, active, handlePress }) => (
          <DebouncedButton
            key={label ?? title}
            accessibilityLabel={label}
            accessibilityState={active === undefined ? undefined : { selected: active }}
            disabled={!handlePress}
            onPress={handlePress}
            style={styles.button}
          >
            {title !== undefined && <Text style={styles.title}>{title}</Text>}
            {icon !== undefined && (
              <PlatformImage
                source={icon}
                contentFit="contain"
                style={[styles.icon, active && { tintColor: colors.legendaryTier }]}
              />
            )}
          </DebouncedButton>
        ))}
      </View>
    </View>
  );
}

/**
 * Buttons may shrink and their titles wrap, so that long texts share the width, but none gets
 * narrower than 44.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.s,
    minHeight: 44,
    paddingHorizontal: space.s,
    zIndex: 100,
  },
  button: {
    flexShrink: 1,
    minWidth: 44,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: '#333',
    borderRadius: corner.round,
    backgroundColor: colors.black,
  },
  title: { ...texts.button, flexShrink: 1, textAlign: 'center' },
  icon: { width: 18, height: 18, tintColor: colors.grey },
});
