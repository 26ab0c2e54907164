import chevron from '@assets/images/icons/chevron_left.png';
import { act, fireEvent, screen as page, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { BackHandler, Text } from 'react-native';
import { NavigatorRoot } from './NavigatorRoot';
import {
  dismissAllModals,
  dismissModal,
  dismissOverlay,
  mergeOptions,
  onScreenShown,
  onTabSelected,
  onTopBarButtonPressed,
  pop,
  popTo,
  popToRoot,
  push,
  registerScreens,
  selectTab,
  setDefaultOptions,
  setDrawerOpen,
  setRoot,
  showModal,
  showOverlay,
  useBack,
  useIsShown,
} from './navigator';
import type { DrawerLayout, RootLayout, ScreenId, ScreenLayout, ScreenOptions } from './types';

/** What happened, in order: "mount A", "shown A", "tab Home". */
let events: string[] = [];

interface PageProps {
  componentId: string;
  text?: string;
  /** What this page does with "back". */
  onBack?: () => boolean;
}

function Page({ componentId, text, onBack = () => false }: PageProps) {
  useBack(onBack);
  const isShown = useIsShown();
  useEffect(() => {
    events.push(`mount ${componentId}`);
  }, [componentId]);
  return <Text>{`${text ?? componentId}${isShown ? '' : ' (covered)'}`}</Text>;
}

const PAGE = 'test.page' as ScreenId;
const a = (
  id: string,
  props: Omit<PageProps, 'componentId'> = {},
  options: ScreenOptions = {},
): ScreenLayout => ({
  name: PAGE,
  id,
  props,
  options,
});

const tab = (id: string) => ({
  id,
  icon: chevron,
  selectedIcon: chevron,
  title: id,
  testID: `${id}_BUTTON`,
  screens: [a(`${id}Page`)],
});
const drawer: DrawerLayout = {
  id: 'drawer',
  left: a('menu'),
  center: { id: 'tabs', tabs: [tab('home'), tab('shop')] },
};

const run = (command: () => void) =>
  act(async () => {
    command();
  });
const start = async (root: RootLayout) => {
  render(<NavigatorRoot />);
  await run(() => setRoot(root));
  events = [];
};

/** Android's button: asks the listeners, the last one first, until one has handled the press. */
const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
});
const back = () =>
  run(() => {
    const press = { type: 'hardwareBackPress', timeStamp: 0 };
    listeners.findLast((listener) => listener(press));
  });

const stops = [
  onScreenShown(({ componentId }) => events.push(`shown ${componentId}`)),
  onTabSelected(({ tabId, previousTabId }) => events.push(`tab ${previousTabId} > ${tabId}`)),
  onTopBarButtonPressed(({ componentId, buttonId }) => events.push(`button ${componentId} ${buttonId}`)),
];
afterAll(() => {
  for (const stop of stops) stop();
});

beforeAll(() => {
  registerScreens([{ id: PAGE, load: async () => ({ default: Page }) }], (content) => content);
  setDefaultOptions({
    background: '#000',
    topBar: { background: '#000', titleStyle: {}, buttonColor: '#fff', backIcon: chevron },
    bottomTabs: { background: '#000' },
    drawer: { width: 360 },
  });
});

test('pushes onto a stack and goes back to a screen by its id', async () => {
  await start({ stack: { screens: [a('one')] } });

  // All in one tick, as an opener does it.
  await run(() => {
    push('one', a('two'));
    push('two', a('three'));
    push('three', a('four'));
  });
  expect(page.getByText('four')).toBeTruthy();
  expect(events.filter((event) => event.startsWith('shown'))).toEqual([
    'shown two',
    'shown three',
    'shown four',
  ]);

  await run(() => popTo('two'));
  expect(page.getByText('two')).toBeTruthy();
  expect(page.queryByText(/three/)).toBeNull();

  await run(() => pop('two'));
  expect(page.getByText('one')).toBeTruthy();

  await run(() => pop('one'));
  expect(page.getByText('one')).toBeTruthy();
});

test('two screens with one id keep their own properties, and the upper one is meant', async () => {
  await start({ stack: { screens: [a('one')] } });
  await run(() => push('one', a('profile', { text: 'Ann' })));
  await run(() => push('profile', a('profile', { text: 'Bob' })));
  expect(page.getByText('Bob')).toBeTruthy();

  await run(() => pop('profile'));
  expect(page.getByText('Ann')).toBeTruthy();
  expect(page.queryByText('Bob')).toBeNull();
});

test('a modal above a modal has a stack of its own, and leaves with those above it', async () => {
  await start({ stack: { screens: [a('one')] } });
  await run(() => {
    showModal({ screens: [a('first')], presentation: 'fullScreen' });
    showModal({ id: 'SecondModal', screens: [a('second')], presentation: 'overFullScreen' });
    push('SecondModal', a('third'));
  });
  expect(page.getByText('third')).toBeTruthy();

  const gone = jest.fn();
  await run(() => void dismissModal('first').then(gone));
  expect(page.getByText('one')).toBeTruthy();
  expect(page.queryByText(/second/)).toBeNull();
  expect(gone).not.toHaveBeenCalled();
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(gone).toHaveBeenCalled();

  // Pressed twice, a close button dismisses twice.
  await run(() => void dismissModal('first'));
  await run(() => void dismissAllModals());
  expect(page.getByText('one')).toBeTruthy();
});

test('an overlay lets touches through or keeps them', async () => {
  await start({ stack: { screens: [a('one')] } });
  let notice = '';
  await run(() => {
    notice = showOverlay({ screen: a('notice'), passTouches: true });
  });
  expect(events).toEqual(['mount notice', 'shown notice']);
  const holder = () => page.getByText('notice').parent?.parent;
  const touches = () => {
    let node = holder();
    while (node && node.props.pointerEvents === undefined) node = node.parent;
    return node?.props.pointerEvents;
  };
  expect(touches()).toBe('box-none');
  await run(() => dismissOverlay(notice));
  expect(page.queryByText('notice')).toBeNull();

  await run(() => void showOverlay({ screen: a('notice') }));
  expect(touches()).toBe('auto');
  await run(() => setRoot({ screen: a('other') }));
  expect(page.queryByText('notice')).toBeNull();
});

test('a tab is made when it is first selected, and can be pushed onto before', async () => {
  await start({ drawer });
  expect(page.getByText('homePage')).toBeTruthy();
  expect(page.queryByText(/shopPage/)).toBeNull();

  await run(() => push('shopPage', a('item')));
  expect(page.queryByText(/item/)).toBeNull();
  expect(events).toEqual([]);

  await run(() => fireEvent.press(page.getByTestId('shop_BUTTON')));
  expect(page.getByText('item')).toBeTruthy();
  expect(events).toEqual(['mount item', 'tab home > shop', 'shown item']);
  expect(page.queryByTestId('shop_BUTTON')).toBeNull();

  events = [];
  await run(() => {
    popToRoot('shop');
    selectTab('tabs', 'home');
    selectTab('tabs', 'nowhere');
  });
  expect(events).toEqual(['mount shopPage', 'shown shopPage', 'tab shop > home', 'shown homePage']);
});

test('the side menu opens and closes by command', async () => {
  await start({ drawer });
  expect(page.getByText('menu (covered)', { includeHiddenElements: true })).toBeTruthy();
  // Closed already, it holds nothing up.
  await run(() => {
    setDrawerOpen(false);
    setDrawerOpen(true);
  });
  expect(page.getByText('menu')).toBeTruthy();
  await run(() => setDrawerOpen(false));
  expect(page.getByText('menu (covered)', { includeHiddenElements: true })).toBeTruthy();
});

test('"back" asks the overlay, the side menu and the screen before it leaves the screen', async () => {
  const asked: string[] = [];
  const answer = (name: string, isHandled: boolean) => ({
    onBack: () => {
      asked.push(name);
      return isHandled;
    },
  });
  await start({ drawer });
  await run(() => push('homePage', a('two', answer('two', false))));
  await run(() => void showOverlay({ screen: a('question', answer('question', false)) }));
  await back();
  expect(asked).toEqual(['question']);
  // Still there, but neither touches nor screen readers reach it beneath the question.
  expect(page.queryByText('two')).toBeNull();

  await run(() => dismissOverlay('question'));
  expect(page.getByText('two')).toBeTruthy();
  await run(() => setDrawerOpen(true));
  await back();
  expect(asked).toEqual(['question']);
  expect(page.getByText('menu (covered)', { includeHiddenElements: true })).toBeTruthy();

  await back();
  expect(asked).toEqual(['question', 'two']);
  expect(page.getByText('homePage')).toBeTruthy();

  await run(() => showModal({ screens: [a('stays', {}, { canGoBack: false })] }));
  await back();
  expect(page.getByText('stays')).toBeTruthy();
  await run(() => mergeOptions('stays', { canGoBack: true }));
  await back();
  expect(page.getByText('homePage')).toBeTruthy();
});

test('the top bar shows what its options say, also when they change', async () => {
  await start({ stack: { screens: [a('one')] } });
  expect(page.queryByLabelText('Back')).toBeNull();

  const close = { id: 'close', accessibilityLabel: 'Close' };
  await run(() => push('one', a('two', {}, { topBar: { title: 'Packs', rightButtons: [close] } })));
  fireEvent.press(page.getByLabelText('Close'));
  expect(events).toContain('button two close');

  await run(() => mergeOptions('two', { topBar: { title: '2/5' } }));
  expect(page.getByText('2/5')).toBeTruthy();
  expect(page.getByLabelText('Close')).toBeTruthy();

  await run(() => fireEvent.press(page.getByLabelText('Back')));
  expect(page.getByText('one')).toBeTruthy();
});

test('a screen whose code did not load can be opened again', async () => {
  const LATE = 'test.late' as ScreenId;
  let isOnline = false;
  const load = async () => {
    if (!isOnline) throw new Error('offline');
    return { default: () => <Text>late</Text> };
  };
  registerScreens([{ id: LATE, load }], (content) => content);
  await start({ stack: { screens: [a('one')] } });
  const late = { name: LATE, props: {}, options: {} };

  const failures: unknown[] = [];
  const note = (error: unknown) => failures.push(error);
  process.on('unhandledRejection', note);
  await run(() => push('one', late));
  process.off('unhandledRejection', note);
  expect(page.getByText('one')).toBeTruthy();

  isOnline = true;
  await run(() => push('one', late));
  expect(page.getByText('late')).toBeTruthy();
});
