/*
 * Gives the tab bar of react-native-tab-view the app's look, with a `TabPill` behind the selected
 * label. Props of the caller are merged in two ways: those in `rest` replace the defaults placed
 * before them, while styles are appended to the own ones and so override single properties.
 */
import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { TabBar, type TabBarProps, type TabDescriptor } from 'react-native-tab-view';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import type { Tab } from './TabbedView';
import { TabPill } from './TabPill';

export interface TabBarComponentProps extends TabBarProps<Tab> {
  labelStyle?: StyleProp<TextStyle>;
  renderLabel?: (props: { route: Tab; focused: boolean; color: string }) => ReactNode;
  renderBadge?: (props: { route: Tab }) => ReactElement;
}

export function TabBarComponent({
  labelStyle,
  renderLabel,
  renderBadge,
  options,
  style,
  tabStyle,
  indicatorStyle,
  contentContainerStyle,
  ...rest
}: TabBarComponentProps) {
  // The library takes label and badge settings per route, so this object is copied under the key
  // of each route, where the caller's `options` for that key win. A renderer that isn't given adds
  // no entry, rather than one set to undefined.
  const ownOptions: TabDescriptor<Tab> = {
    labelStyle: [styles.label, labelStyle],
    ...(renderLabel && { label: renderLabel }),
    ...(renderBadge && { badge: renderBadge }),
  };
  return (
    <TabBar
      scrollEnabled
      activeColor={colors.darkPurple}
      inactiveColor={colors.inactive}
      pressOpacity={0.8}
      renderIndicator={(props) => <TabPill {...props} />}
      {...rest}
      options={Object.fromEntries(
        rest.navigationState.routes.map(({ key }) => [key, { ...ownOptions, ...options?.[key] }]),
      )}
      style={[styles.bar, style]}
      tabStyle={[styles.tab, tabStyle]}
      indicatorStyle={[styles.pill, indicatorStyle]}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

/**
 * The pill is centered in the bar: 46 minus its height of 30 and the 8 below it leaves 8 above.
 */
const styles = StyleSheet.create({
  bar: {
    height: 46,
    overflow: 'hidden',
    backgroundColor: colors.transparent,
    boxShadow: 'none',
    elevation: 0,
    shadowOpacity: 0,
  },
  content: { paddingHorizontal: 20 },
  tab: { width: 'auto', top: -1 },
  label: { fontSize: 10, ...fontNumberBold() },
  pill: {
    bottom: 8,
    height: 30,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 20,
    backgroundColor: colors.white,
  },
});
