import { createContext, type ReactNode, type Ref, useContext } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { defaults } from './defaults';
import { useValue } from './emitter';
import { hidesTabs, type ScreenInstance } from './screenInstances';
import { TOP_BAR_HEIGHT, TopBar } from './TopBar';

interface Props {
  ref?: Ref<ViewInstance>;
  instance: ScreenInstance;
  children: ReactNode;
}

export const InTabsContext = createContext(false);

/**
 * A screen's background and top bar. The content's safe area excludes the top bar and the bottom tabs.
 *
 * - A negative `zIndex` puts a view behind this background, because a plain `View` doesn't create a stacking context on
 *   phones. Rely on the order of the views instead.
 * - Don't lay out by the window's height: in an iPhone's sheet, the screen is shorter. Use flex or `onLayout`.
 */
export function ScreenFrame({ ref, instance, children }: Props) {
  const options = useValue(instance.options);
  const defaultBackground = useValue(defaults)?.background;
  const isAboveTabs = useContext(InTabsContext) && !hidesTabs(instance, options);
  const insets = useSafeAreaInsets();

  const { visible: hasBar = true, drawBehind = false } = options.topBar ?? {};
  const barHeight = hasBar ? TOP_BAR_HEIGHT + insets.top : 0;
  const left = {
    ...insets,
    top: hasBar && !drawBehind ? 0 : Math.max(insets.top, barHeight),
    bottom: isAboveTabs ? 0 : insets.bottom,
  };

  return (
    <View ref={ref} style={[styles.screen, { backgroundColor: options.background ?? defaultBackground }]}>
      {/* Before the content, so that screen readers and keyboards reach it first. */}
      {hasBar && <TopBar instance={instance} />}
      <View style={[styles.content, !drawBehind && { paddingTop: barHeight }]}>
        <SafeAreaInsetsContext value={left}>{children}</SafeAreaInsetsContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
});
