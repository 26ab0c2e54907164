import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { TabBarIndicatorProps } from 'react-native-tab-view';
import type { Tab } from './TabbedView';

/**
 * Lies behind the selected label. The library's own indicator is a line one point wide that it stretches,
 * which flattens round corners.
 */
export function TabPill({ navigationState, getTabWidth, gap = 0, style }: TabBarIndicatorProps<Tab>) {
  const { start, end: _, ...look } = StyleSheet.flatten(style) ?? {};
  const { index, routes } = navigationState;
  const width = getTabWidth(index);
  const widthsBefore = routes.slice(0, index).map((_, before) => getTabWidth(before));
  // Widths are known only once the labels have been laid out.
  if (!width || widthsBefore.includes(0)) return null;

  const left = widthsBefore.reduce((sum, tabWidth) => sum + tabWidth + gap, Number(start) || 0);
  return <Animated.View style={[sliding, look, { left, width }]} />;
}

const sliding = {
  position: 'absolute',
  transitionProperty: ['left', 'width'],
  transitionDuration: 200,
} as const;
