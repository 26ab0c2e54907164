import chevron from '@assets/images/icons/chevron_left.png';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { ScreenLoader } from '@/core/registry/ScreenLoader';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import {
  onScreenShown,
  onTabSelected,
  onTopBarButtonPressed,
  registerScreens,
  setDefaultOptions,
  setRoot,
  useBack,
  useIsShown,
} from '@/navigation/navigator';
import type { DrawerLayout, RootLayout, ScreenId, ScreenLayout, ScreenOptions } from '@/navigation/types';
import { Text } from '@/theme/Text';
import { settle } from './settle';

/* Plain pages for tests of the navigator itself. A page shows its name, followed by "(covered)" if it isn't on top. */

interface PageProps {
  /** Called when Android's back button is pressed. Returns true to stay on the page. */
  onBack?: () => boolean;
  onMount?: (componentId: string) => void;
}

const PLAIN = 'test.page' as ScreenId;

export const plainPage = (id: string, props: PageProps = {}, options: ScreenOptions = {}): ScreenLayout => ({
  name: PLAIN,
  id,
  props: { ...props, text: id },
  options,
});

const tab = (id: string) => ({
  id,
  icon: chevron,
  selectedIcon: chevron,
  title: id,
  testID: `${id}_BUTTON`,
  screens: [plainPage(`${id}Page`)],
});

export const plainDrawer: DrawerLayout = {
  id: 'drawer',
  left: plainPage('menu'),
  center: { id: 'tabs', tabs: [tab('home'), tab('shop')] },
};

/** Events since `startPlain`, in order, such as "mount two" or "tab home > shop". */
export const told: string[] = [];
const names = new Map<string, string>();
onScreenShown(({ componentId }) => told.push(`shown ${names.get(componentId)}`));
onTabSelected(({ tabId, previousTabId }) => told.push(`tab ${previousTabId} > ${tabId}`));
onTopBarButtonPressed(({ componentId, buttonId }) =>
  told.push(`button ${names.get(componentId)} ${buttonId}`),
);

function Page({
  componentId,
  text,
  onBack = () => false,
  onMount,
}: PageProps & { componentId: string; text: string }) {
  useBack(onBack);
  const isShown = useIsShown();
  useEffect(() => {
    names.set(componentId, text);
    told.push(`mount ${text}`);
    onMount?.(componentId);
  }, [componentId, text, onMount]);
  return <Text>{`${text}${isShown ? '' : ' (covered)'}`}</Text>;
}

export const wait = (time: number) => act(() => new Promise((resolve) => setTimeout(resolve, time)));

export async function startPlain(root: RootLayout): Promise<void> {
  registerScreens([{ id: PLAIN, load: async () => ({ default: Page }) }], (content) => content);
  render(<NavigatorRoot />);
  await settle(() => {
    setDefaultOptions({
      background: '#000',
      topBar: { background: '#000', titleStyle: {}, buttonColor: '#fff', backIcon: chevron },
      bottomTabs: { background: '#000' },
      drawer: { beside: 30 },
      screenLoader: ScreenLoader,
    });
    setRoot(root);
  });
  told.length = 0;
}

const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
});

/**
 * Presses Android's back button. Like Android, calls the newest listener first, until one handles the press; if none
 * does, the app closes.
 */
export async function pressBack(): Promise<'handled' | 'closes the app'> {
  let isHandled = false;
  await settle(() => {
    const press = { type: 'hardwareBackPress', timeStamp: 0 } as const;
    isHandled = Boolean(listeners.findLast((listener) => listener(press)));
  });
  return isHandled ? 'handled' : 'closes the app';
}
