import { fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { applyNavigationTheme } from '@/core/navigationTheme';
import { changeTabs, showWelcome } from '@/core/roots';
import { backNavigation } from '@/navigation/backNavigation';
import { topScreen } from '@/navigation/find';
import { NavigatorRoot } from '@/navigation/NavigatorRoot';
import { registerScreens } from '@/navigation/navigator';
import type { ScreenId } from '@/navigation/types';
import { settle } from './settle';
import { startSignedIn } from './startSignedIn';
import { startSignedOut } from './startSignedOut';

export { settle };

/** Shows nothing where these screens stand: for what a test passes by. */
export function leaveEmpty(...ids: ScreenId[]): void {
  const load = async () => ({ default: () => null });
  registerScreens(
    ids.map((id) => ({ id, load })),
    (content) => content,
  );
}

/** Draws the navigator with this root. */
export async function showRoot(setRoot: () => unknown): Promise<void> {
  applyNavigationTheme();
  render(<NavigatorRoot />);
  await settle(setRoot);
}

/*
 * Covered screens stay mounted: `getByRole` finds only what is on top, but `getByText` may find what is covered.
 */

/**
 * The app with a fresh service, signed in and opened at one place: `await openApp(() => openSelectSeason())`.
 * From there on a test presses and reads as somebody with the phone in hand. The Home tab stays empty, which
 * saves a second, unless it is what the test is about: then call this without an opener.
 */
export async function openApp(open?: () => unknown, ...options: Parameters<typeof startSignedIn>) {
  const started = await startSignedIn(...options);
  if (open) leaveEmpty('nuvra.home.screens.home');
  await showRoot(() => changeTabs(started.user));
  if (open) await settle(open);
  return started;
}

/**
 * The same for somebody who isn't signed in, above the welcome screen: `() => openLogin(shownScreen().key)`.
 * Whoever signs in arrives at a splash screen that stays empty.
 */
export async function openSignedOut(open?: () => unknown, ...options: Parameters<typeof startSignedOut>) {
  const started = await startSignedOut(...options);
  leaveEmpty('nuvra.splashScreen');
  if (open) leaveEmpty('nuvra.auth.screens.welcome');
  await showRoot(showWelcome);
  if (open) await settle(open);
  return started;
}

/** The screen on top: its `name`, its `props`, and as `key` its component id. */
export function shownScreen() {
  const shown = topScreen();
  if (!shown) throw new Error('No screen is shown');
  return shown;
}

/**
 * Presses the button with this label, as soon as it can be pressed. Where there are several `at` says which: 0 for the
 * first, -1 for the last.
 */
export async function press(name: string | RegExp, at?: number): Promise<void> {
  const wanted = { name, disabled: false };
  const button =
    at === undefined
      ? await screen.findByRole('button', wanted)
      : (await screen.findAllByRole('button', wanted)).at(at);
  if (!button) throw new Error(`There are fewer of ${name}`);
  await settle(() => fireEvent.press(button));
}

/** Turns to the tab with this label. */
export async function turnTo(name: string | RegExp): Promise<void> {
  const tab = await screen.findByRole('tab', { name });
  await settle(() => fireEvent.press(tab));
}

/** Goes back by the phone's own button. */
export const goBack = () => settle(() => backNavigation.goBack());

/** Pulls the uppermost list down, to have it read anew. */
export const pullDown = () =>
  settle(() => fireEvent(screen.UNSAFE_getAllByType(RefreshControl).at(-1) ?? screen.root, 'refresh'));
