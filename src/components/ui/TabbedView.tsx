import { type ComponentType, memo, type ReactNode, useState } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { Loader } from './Loader';
import { TabBarComponent, type TabBarComponentProps } from './TabBarComponent';

export interface Tab {
  key: string;
  title: string;
  /** Drawn as the tab's content. */
  tab: ComponentType;
}

interface Props {
  tabs: Tab[];
  initialTab?: number;
  /** A page is built when first selected. */
  lazy?: boolean;
  swipeEnabled?: boolean;
  renderTabBar?: (props: TabBarComponentProps) => ReactNode;
  /** Every page shows the loader; a counter of running requests will do. */
  loading?: boolean | number;
  handleIndexChange?: (index: number) => void;
}

/** A browser would otherwise scroll the next page in, to show what has the focus there. */
const clipped = Platform.OS === 'web' ? ({ overflow: 'clip' } as object) : undefined;

function SwipeableTabs({
  tabs,
  initialTab = 0,
  lazy = true,
  swipeEnabled = true,
  renderTabBar = (props) => <TabBarComponent {...props} />,
  loading = false,
  handleIndexChange,
}: Props) {
  const { width } = useWindowDimensions();
  const [index, setIndex] = useState(initialTab);
  if (tabs.length === 0) return loading ? <Loader /> : null;

  // The list may have shrunk since the tab was selected.
  const firstIndex = initialTab < tabs.length ? initialTab : 0;
  if (index >= tabs.length) setIndex(firstIndex);

  const select = (selected: number) => {
    setIndex(selected);
    handleIndexChange?.(selected);
  };

  return (
    <TabView
      navigationState={{ index: index < tabs.length ? index : firstIndex, routes: tabs }}
      onIndexChange={select}
      initialLayout={{ width }}
      lazy={lazy}
      renderLazyPlaceholder={() => <Loader />}
      swipeEnabled={swipeEnabled}
      style={clipped}
      renderTabBar={renderTabBar}
      renderScene={({ route }) => (loading ? <Loader /> : <route.tab />)}
    />
  );
}

const keysOf = (tabs: Tab[]) => tabs.map((tab) => tab.key).join();

/**
 * Takes up new properties only when the tabs' keys or `loading` change: callers give new components and
 * handlers at every redraw, and a new component would throw away all that its page holds.
 */
export const TabbedView = memo(
  SwipeableTabs,
  (before, after) => keysOf(before.tabs) === keysOf(after.tabs) && before.loading === after.loading,
);
