import { type ComponentType, memo, type ReactNode, useState } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { Loader } from './Loader';
import { TabBarComponent, type TabBarComponentProps } from './TabBarComponent';

export interface Tab {
  key: string;
  title: string;
  /** Renders the tab's content. */
  tab: ComponentType;
}

interface Props {
  tabs: Tab[];
  initialTab?: number;
  lazy?: boolean;
  swipeEnabled?: boolean;
  renderTabBar?: (props: TabBarComponentProps) => ReactNode;
  /** Shows a loader in every tab. Can also be the number of running requests. */
  loading?: boolean | number;
  handleIndexChange?: (index: number) => void;
}

/** Keeps browsers from scrolling to the next tab when the focus moves to something in it. */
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

  // The selected tab may have been removed, and so may the initial one.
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
 * New props are ignored until the tabs' keys or `loading` change: some callers define the tabs' components while they
 * render, and with a new component, a page would lose its state.
 */
export const TabbedView = memo(
  SwipeableTabs,
  (before, after) => keysOf(before.tabs) === keysOf(after.tabs) && before.loading === after.loading,
);
