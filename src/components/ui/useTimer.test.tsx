/*
 * Shows a clock in a navigation layout, covers it with another tab or screen for a minute, and
 * uncovers it again. `Clock` records its updates in `rendered`, which tells whether the timer ran
 * while covered and whether the time was right on return.
 */
import { act } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import { pop, push, registerScreens, selectTab, useIsShown } from '@/navigation/navigator';
import type { DrawerLayout, ScreenId, ScreenLayout } from '@/navigation/types';
import { MINUTE, SECOND } from '@/platform/time';
import { stopTheClock } from '@/testing/clock';
import { plainDrawer, plainPage, startPlain } from '@/testing/plainPages';
import { settle } from '@/testing/settle';
import { useTimer } from './useTimer';

stopTheClock();
afterEach(() => jest.restoreAllMocks());

/** What has been rendered: whether the clock's screen was on top, and how many seconds the clock was behind. */
let rendered: { isShown: boolean; behind: number }[] = [];

function Clock() {
  const now = useTimer().getTime();
  const isShown = useIsShown();
  // Runs after a commit in which the time or the visibility changed, so a render with an old time
  // is recorded too, even if another one corrects it at once.
  useLayoutEffect(() => {
    rendered.push({ isShown, behind: Math.round((Date.now() - now) / SECOND) });
  }, [now, isShown]);
  return null;
}

const clock: ScreenLayout = { name: 'test.clock' as ScreenId, id: 'clock', props: {}, options: {} };

const [home, ...otherTabs] = plainDrawer.center.tabs;
const drawer = {
  ...plainDrawer,
  center: { ...plainDrawer.center, tabs: [{ ...home, screens: [clock] }, ...otherTabs] },
} as DrawerLayout;

const openTab = () => selectTab('tabs', 'shop');
const returnToTab = () => selectTab('tabs', 'home');
const openPage = () => push('clock', plainPage('page'));
const closePage = () => pop('page');

test.each([
  ['pauses in a tab that isn’t selected', 'ios', openTab, returnToTab, false],
  ['pauses below another screen', 'android', openPage, closePage, false],
  ['continues below another screen on iPhones, where a swipe reveals it', 'ios', openPage, closePage, true],
] as const)('a countdown %s, and is right as soon as it is shown', async (...row) => {
  const [, platform, cover, uncover, continues] = row;
  // `restoreAllMocks` in `afterEach` puts the platform back, so that it doesn't leak into the next
  // row.
  jest.replaceProperty(Platform, 'OS', platform);
  registerScreens([{ id: clock.name, load: async () => ({ default: Clock }) }], (content) => content);
  await startPlain({ drawer });
  await settle(cover);

  rendered = [];
  await act(() => jest.advanceTimersByTimeAsync(MINUTE));
  expect(rendered.length > 0).toBe(continues);

  rendered = [];
  await settle(uncover);
  // There must be a single entry: a first render with the old time, followed by a corrected one,
  // would make two.
  expect(rendered).toEqual([{ isShown: true, behind: 0 }]);
  await act(() => jest.advanceTimersByTimeAsync(SECOND));
  expect(rendered).toHaveLength(2);
});
