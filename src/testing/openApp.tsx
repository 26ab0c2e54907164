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

/** Leaves these screens empty, to save time in tests that don't need their content. */
export function leaveEmpty(...ids: ScreenId[]): void {
  const load = async () => ({ default: () => null });
  registerScreens(
    ids.map((id) => ({ id, load })),
    (content) => content,
  );
}

export async function showRoot(setRoot: () => unknown): Promise<void> {
  applyNavigationTheme();
  render(<NavigatorRoot />);
  await settle(setRoot);
}

/* Covered screens stay mounted, but queries such as `getByText` skip them unless `includeHiddenElements` is set. */

/**
 * Starts the app with a fresh service and a signed-in user, and calls `open` to show a screen. The Home tab then stays
 * empty, to save time. To test Home itself, leave `open` out.
 */
export async function openApp(open?: () => unknown, ...options: Parameters<typeof startSignedIn>) {
  const started = await startSignedIn(...options);
  if (open) leaveEmpty('nuvra.home.screens.home');
  await showRoot(() => changeTabs(started.user));
  if (open) await settle(open);
  return started;
}

/**
 * Starts the app with no one signed in. `open` may show a screen above the welcome screen. After a sign-in, the test
 * sees an empty splash screen.
 */
export async function openSignedOut(open?: () => unknown, ...options: Parameters<typeof startSignedOut>) {
  const started = await startSignedOut(...options);
  leaveEmpty('nuvra.splashScreen');
  if (open) leaveEmpty('nuvra.auth.screens.welcome');
  await showRoot(showWelcome);
  if (open) await settle(open);
  return started;
}

/** The screen on top. Its `key` is its component id. */
export function shownScreen() {
  const shown = topScreen();
  if (!shown) throw new Error('No screen is shown');
  return shown;
}

/**
 * Presses the button with this label, once it is enabled. If there are several, `at` picks one: 0 is the first, -1 the
 * last.
 */
export async function press(name: string | RegExp, at?: number): Promise<void> {
  const wanted = { name, disabled: false };
  const button =
    at === undefined
      ? await screen.findByRole('button', wanted)
      : (await screen.findAllByRole('button', wanted)).at(at);
  if (!button) throw new Error(`There is no button "${name}" number ${at}`);
  await settle(() => fireEvent.press(button));
}

export async function turnTo(name: string | RegExp): Promise<void> {
  const tab = await screen.findByRole('tab', { name });
  await settle(() => fireEvent.press(tab));
}

/** Goes back, as Android's back button does. */
export const goBack = () => settle(() => backNavigation.goBack());

/** Pulls down the last rendered list to refresh it. */
export const pullDown = () =>
  settle(() => fireEvent(screen.UNSAFE_getAllByType(RefreshControl).at(-1) ?? screen.root, 'refresh'));
