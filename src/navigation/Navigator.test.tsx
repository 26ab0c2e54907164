/*
 * Tests the navigator's stacks, tabs, side menu, back button and top bar by calling its functions
 * and checking which page can be found afterwards. Most tests start a small root with
 * `startPlain`, wrap each step in `settle` so that rendering finishes before the next check, and
 * compare the log `told`, in which the test pages record in order when they are mounted, shown or
 * pressed. Queries skip hidden elements by default, so a page that is covered but still mounted
 * counts as absent.
 */
import { fireEvent, screen as page } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, Text } from 'react-native';
import { acceptPress, recordTouch } from '@/platform/repeatedTaps';
import { plainDrawer, plainPage, pressBack, startPlain, told, wait } from '@/testing/plainPages';
import { settle } from '@/testing/settle';
import {
  dismissOverlay,
  mergeOptions,
  pop,
  popTo,
  popToRoot,
  push,
  registerScreens,
  selectTab,
  setDrawerOpen,
  setRoot,
  showModal,
  showOverlay,
} from './navigator';
import { prepareRoot } from './prepared';
import type { ScreenId } from './types';

test('screens can be pushed in quick succession, and `popTo` goes back to one by its id', async () => {
  await startPlain({ stack: { screens: [plainPage('one')] } });

  // All in the same tick, without waiting for the screens.
  await settle(() => {
    // Each push names the screen that the push before it has just added, so a screen must be known
    // by its id before it has rendered.
    push('one', plainPage('two'));
    push('two', plainPage('three'));
    push('three', plainPage('four'));
  });
  expect(page.getByText('four')).toBeTruthy();
  expect(told.filter((event) => event.startsWith('shown'))).toEqual([
    'shown two',
    'shown three',
    'shown four',
  ]);

  // The named screen itself stays: of one, two, three and four, only the last two are removed.
  await settle(() => popTo('two'));
  expect(page.getByText('two')).toBeTruthy();
  expect(page.queryByText(/three/)).toBeNull();

  await settle(() => pop('two'));
  expect(page.getByText('one')).toBeTruthy();

  // The first screen of a stack can't be popped, so this must change nothing.
  await settle(() => pop('one'));
  expect(page.getByText('one')).toBeTruthy();
});

test('with `ifOnTop`, a screen only opens if the one that pushed it is still on top', async () => {
  await startPlain({ stack: { screens: [plainPage('one')] } });
  await settle(() => {
    // This puts 'first answer' on top of 'one', so the second push no longer finds its screen on
    // top and is dropped.
    push('one', plainPage('first answer'), { ifOnTop: true });
    push('one', plainPage('second answer'), { ifOnTop: true });
  });
  expect(page.getByText('first answer')).toBeTruthy();

  // A modal also counts as being on top, so 'third answer' is dropped although its screen is still
  // the last one in its stack.
  await settle(() => showModal({ screens: [plainPage('question')] }));
  await settle(() => push('first answer', plainPage('third answer'), { ifOnTop: true }));
  expect(told.filter((event) => event.startsWith('mount'))).toEqual(['mount first answer', 'mount question']);
});

test('if two rows are touched at almost the same time, only the first one opens', async () => {
  await startPlain({ stack: { screens: [plainPage('list')] } });
  await settle(() => {
    push('list', plainPage('first row'));
    push('list', plainPage('second row'));
  });
  // Going back to the list also rules out that the second row had opened beneath the first.
  await settle(() => pop('first row'));
  expect(page.getByText('list')).toBeTruthy();
  expect(page.queryByText('second row')).toBeNull();
});

test('if several screens share an id, it means the topmost one; a component id means exactly one screen', async () => {
  const given: string[] = [];
  const profile = (name: string) => ({
    ...plainPage(name, { onMount: (componentId) => given.push(componentId) }),
    id: 'profile',
  });
  await startPlain({ stack: { screens: [plainPage('one')] } });
  // Every profile is pushed from 'one', even when others already lie above it. That works because
  // each push settles before the next. In the same tick, only the first would open.
  for (const name of ['Ann', 'Bob', 'Cid']) await settle(() => push('one', profile(name)));

  // The stack is one, Ann, Bob, Cid, so the shared id means Cid, and Bob appears.
  await settle(() => pop('profile'));
  expect(page.getByText('Bob')).toBeTruthy();

  // A late response for a lower profile must change that profile.
  const [ann = ''] = given;
  // Bob still covers Ann, so her new title must not show yet. It appears once `popTo` has removed
  // Bob, which also shows that a component id works there.
  await settle(() => mergeOptions(ann, { topBar: { title: 'About Ann' } }));
  expect(page.queryByText('About Ann')).toBeNull();
  await settle(() => popTo(ann));
  expect(page.getByText('About Ann')).toBeTruthy();
});

test('a tab is rendered when it is first selected, but screens can be pushed onto it before', async () => {
  await startPlain({ drawer: plainDrawer });
  expect(page.getByText('homePage')).toBeTruthy();
  expect(page.queryByText(/shopPage/)).toBeNull();

  // The shop's stack is found by its first page, although that tab was never selected. The pushed
  // page is neither rendered nor mounted yet.
  await settle(() => push('shopPage', plainPage('item')));
  expect(page.queryByText(/item/)).toBeNull();
  expect(told).toEqual([]);

  await settle(() => fireEvent.press(page.getByTestId('shop_BUTTON')));
  expect(page.getByText('item')).toBeTruthy();
  // There is no 'mount shopPage': it lies below the item and was never shown, so its content isn't
  // rendered.
  expect(told).toEqual(['mount item', 'tab home > shop', 'shown item']);
  expect(page.queryByTestId('shop_BUTTON')).toBeNull();

  // Going back to the shop's first page shows it for the first time, so it is mounted only now.
  // The home page was mounted before and is only reported as shown. The unknown tab 'nowhere'
  // leaves no entry.
  told.length = 0;
  await settle(() => {
    popToRoot('shop');
    selectTab('tabs', 'home');
    selectTab('tabs', 'nowhere');
  });
  expect(told).toEqual(['mount shopPage', 'shown shopPage', 'tab shop > home', 'shown homePage']);
});

test('a repeated tap doesn’t select the tab that has appeared under the finger', async () => {
  await startPlain({ drawer: plainDrawer });
  const tap = { pageX: 200, pageY: 780 };
  // Stands for the first tap, accepted at 1000. The press at 1500 hits the same spot half a second
  // later and is ignored, while the one at 3000 is late enough to count as a new tap.
  acceptPress({ ...tap, timestamp: 1000 });
  const tapTab = (timestamp: number) => {
    recordTouch({ ...tap, timestamp });
    return settle(() => fireEvent.press(page.getByTestId('shop_BUTTON')));
  };
  await tapTab(1500);
  expect(page.getByText('homePage')).toBeTruthy();
  await tapTab(3000);
  expect(page.getByText('shopPage')).toBeTruthy();
});

test('a prepared root is rendered out of sight, and its effects run once it is shown', async () => {
  await startPlain({ screen: plainPage('splash') });
  const prepare = () => void prepareRoot(plainDrawer, async () => {});
  const drawn = () => page.queryByText(/homePage/, { includeHiddenElements: true });
  await settle(prepare);
  // Kept so that the check after `setRoot` can compare by identity: the prepared tree itself must
  // be shown, not a new one rendered in its place.
  const home = drawn();
  expect(home).toBeTruthy();
  expect(page.queryByText(/homePage/)).toBeNull();
  expect(page.getByText('splash')).toBeTruthy();
  expect(told).toEqual([]);

  await settle(() => setRoot({ drawer: plainDrawer }));
  expect(page.getByText('homePage')).toBe(home);
  expect(told).toEqual(['mount homePage', 'mount menu', 'shown homePage']);
  // A root that was prepared ahead must accept pushes onto its unvisited tabs just like any other.
  await settle(() => push('shopPage', plainPage('item')));
  await settle(() => selectTab('tabs', 'shop'));
  expect(page.getByText('item')).toBeTruthy();

  // If the root has already been set, it isn't prepared anymore.
  await settle(() => {
    setRoot({ screen: plainPage('welcome') });
    prepare();
  });
  expect(page.getByText('welcome')).toBeTruthy();
  expect(drawn()).toBeNull();
});

/**
 * While the side menu is closed, its page is still mounted and renders this text, but hidden, so a
 * plain query wouldn't find it.
 */
const hiddenMenu = () => page.getByText('menu (covered)', { includeHiddenElements: true });

test('`setDrawerOpen` opens and closes the side menu, whose width adapts to the window', async () => {
  await startPlain({ drawer: plainDrawer });
  expect(hiddenMenu()).toBeTruthy();
  // Closing a closed menu doesn't block the next command.
  await settle(() => {
    setDrawerOpen(false);
    setDrawerOpen(true);
  });
  // Collects the width of every ancestor of the menu's text, so the test doesn't depend on which
  // view sets it.
  const widths = () => {
    const found: unknown[] = [];
    for (let node = page.getByText('menu').parent; node; node = node.parent) {
      found.push(StyleSheet.flatten(node.props.style)?.width);
    }
    return found;
  };
  const window = Dimensions.get('window');
  expect(widths()).toContain(window.width - 30);
  // The menu leaves 30 of the window's width free: 844 - 30 = 814. The old window is put back
  // afterwards, because `Dimensions` is shared by the tests that follow.
  await settle(() => Dimensions.set({ window: { ...window, width: 844 } }));
  expect(widths()).toContain(814);
  await settle(() => Dimensions.set({ window }));

  await settle(() => setDrawerOpen(false));
  expect(hiddenMenu()).toBeTruthy();
});

test('"back" is first handled by the overlay, then by the side menu, and then by the screen', async () => {
  const asked: string[] = [];
  const answer = (name: string, isHandled: boolean) => ({
    onBack: () => {
      asked.push(name);
      return isHandled;
    },
  });
  await startPlain({ drawer: plainDrawer });
  await settle(() => push('homePage', plainPage('two', answer('two', false))));
  await settle(() => void showOverlay({ screen: plainPage('question', answer('question', false)) }));
  await page.findByText('question');
  // The overlay's handler returns false, but the press must still stop there: 'two' isn't asked.
  await pressBack();
  expect(asked).toEqual(['question']);
  // The screen is still there, but the dialog hides it from touches and screen readers.
  expect(page.queryByText('two')).toBeNull();

  await settle(() => dismissOverlay('question'));
  expect(page.getByText('two')).toBeTruthy();
  await settle(() => setDrawerOpen(true));
  await settle(() => void showOverlay({ screen: plainPage('question in the menu') }));
  await pressBack();
  await settle(() => dismissOverlay('question in the menu'));
  expect(page.getByText('menu')).toBeTruthy();
  // With the overlay gone, the open menu comes next. It closes without 'two' being asked.
  await pressBack();
  expect(asked).toEqual(['question']);
  expect(hiddenMenu()).toBeTruthy();

  // Now the screen is asked. Its handler returns false, so the default follows and 'two' is
  // popped.
  await pressBack();
  expect(asked).toEqual(['question', 'two']);
  expect(page.getByText('homePage')).toBeTruthy();

  await settle(() => showModal({ screens: [plainPage('stays', {}, { canGoBack: false })] }));
  await pressBack();
  expect(page.getByText('stays')).toBeTruthy();
  // The option is read at the time of the press, so a screen that refused to go back can allow it
  // later.
  await settle(() => mergeOptions('stays', { canGoBack: true }));
  await pressBack();
  expect(page.getByText('homePage')).toBeTruthy();
});

test('"back" closes the app on its first screen, but not on a tab', async () => {
  await startPlain({ drawer: plainDrawer });
  expect(await pressBack()).toBe('handled');
  await settle(() => selectTab('tabs', 'shop'));
  expect(await pressBack()).toBe('handled');
  expect(page.getByText('shopPage')).toBeTruthy();

  // A plain stack has no tabs or side menu, so on its first screen nothing is left to handle the
  // press.
  await startPlain({ stack: { screens: [plainPage('welcome')] } });
  expect(await pressBack()).toBe('closes the app');
});

test('the top bar follows the screen’s options, even if they change', async () => {
  await startPlain({ stack: { screens: [plainPage('one')] } });
  expect(page.queryByLabelText('Back')).toBeNull();

  const search = { id: 'search', accessibilityLabel: 'Search' };
  await settle(() =>
    push('one', plainPage('two', {}, { topBar: { title: 'Packs', rightButtons: [search] } })),
  );
  await settle(() => fireEvent.press(page.getByLabelText('Search')));
  expect(told).toContain('button two search');

  // Only the title is given, and the search button must survive: the options inside `topBar` are
  // merged, not replaced.
  await settle(() => mergeOptions('two', { topBar: { title: '2/5' } }));
  expect(page.getByText('2/5')).toBeTruthy();
  expect(page.getByLabelText('Search')).toBeTruthy();

  await settle(() => fireEvent.press(page.getByLabelText('Back')));
  expect(page.getByText('one')).toBeTruthy();
});

test('a screen whose code loads slowly shows a loader, can be retried, and doesn’t block other screens', async () => {
  const SLOW = 'test.slow' as ScreenId;
  // Holds the outcome of each attempt to load the screen, so the test decides when one succeeds or
  // fails.
  const tries: { come: () => void; fail: () => void }[] = [];
  const load = () =>
    new Promise<{ default: () => ReactNode }>((resolve, reject) => {
      const come = () => resolve({ default: () => <Text>there</Text> });
      tries.push({ come, fail: () => reject(new Error('offline')) });
    });
  await startPlain({ stack: { screens: [plainPage('one')] } });
  registerScreens([{ id: SLOW, load }], (content) => content);

  await settle(() => {
    push('one', { name: SLOW, id: 'slow', props: {}, options: { topBar: { title: 'Slow' } } });
    // The code of 'slow' hasn't arrived, and won't until the end of the test, yet its stack must
    // accept this page.
    push('slow', plainPage('next'));
  });
  while (!page.queryByText('next')) await wait(50);

  await settle(() => pop('next'));
  expect(page.getByText('Slow')).toBeTruthy();
  expect(page.getByLabelText('Loading')).toBeTruthy();
  await settle(() => tries.at(-1)?.fail());
  await settle(() => fireEvent.press(page.getByText('TRY AGAIN')));
  // The retry must have called `load` again and added a new entry. Otherwise this would resolve
  // the promise that has already failed, which has no effect.
  await settle(() => tries.at(-1)?.come());
  expect(page.getByText('there')).toBeTruthy();
});
