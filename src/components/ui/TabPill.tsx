import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import type { TabBarIndicatorProps } from 'react-native-tab-view';
import type { Tab } from './TabbedView';

/**
 * The pill behind the selected label. The library's own indicator can't be used: on phones, it is one point wide and
 * stretched to the width of the tab, which would distort the rounded corners.
 */
export function TabPill({ navigationState, getTabWidth, gap = 0, style }: TabBarIndicatorProps<Tab>) {
  const { start, end: _, ...pillStyle } = StyleSheet.flatten(style) ?? {};
  const { index, routes } = navigationState;
  const width = getTabWidth(index);
  const widthsBefore = routes.slice(0, index).map((_, before) => getTabWidth(before));
  // Widths are known only once the labels have been laid out.
  if (!width || widthsBefore.includes(0)) return null;

  const left = widthsBefore.reduce((sum, tabWidth) => sum + tabWidth + gap, Number(start) || 0);
  return <Animated.View style={[sliding, pillStyle, { left, width }]} />;
}

const sliding = {
  position: 'absolute',
  transitionProperty: ['left', 'width'],
  transitionDuration: 200,
} as const;
