/*
 * Replaces the app's root, selects its tabs and opens its side menu. The functions hand their work
 * to `enqueueCommand` and read the navigation state inside that callback, so they act on the state
 * when the command runs, not when it was requested. Resets go to the top navigator, while tab and
 * drawer actions carry the key of the navigator they are meant for.
 */
import { CommonActions, DrawerActions, TabActions } from '@react-navigation/native';
import { currentState, dispatch, dispatchToTop, enqueueCommand, isLaunched } from './container';
import { currentStacks, currentTabs } from './find';
import { drawerParams, stackParams } from './layout';
import { removeOverlays } from './overlays';
import { preparedRouteFor } from './prepared';
import { loadAhead } from './registry';
import { shownDrawer } from './shown';
import type { RootLayout } from './types';

/** Replaces everything, including modals and overlays. `along` runs just before the new root is rendered. */
export function setRoot(root: RootLayout, along?: () => void): void {
  void enqueueCommand(async () => {
    const first = 'drawer' in root ? root.drawer.center.tabs[0] : 'stack' in root ? root.stack : undefined;
    const seen = 'screen' in root ? root.screen : first?.screens.at(-1);
    const left = 'drawer' in root ? root.drawer.left : undefined;
    // Loads the screens of the new root that come first, the uppermost one of the first tab or
    // stack and the side menu, while the old root is still in place.
    await Promise.all([seen, left].map((shown) => shown && loadAhead(shown.name)));

    removeOverlays(() => true);
    const route =
      'drawer' in root
        ? (preparedRouteFor(root.drawer) ?? { name: 'drawer', params: drawerParams(root.drawer) })
        : { name: 'stack', params: stackParams('stack' in root ? root.stack : { screens: [root.screen] }) };
    // Awaited only after `along`, which must run between the reset and its completion.
    const drawn = dispatchToTop(CommonActions.reset({ routes: [route] }));
    along?.();
    await drawn;
  });
}

/** Resolves when everything has been unmounted. The screen stays empty until the next root is set. */
export async function clearRoot(): Promise<void> {
  if (!isLaunched.get()) return;
  await enqueueCommand(async () => {
    removeOverlays(() => true);
    await dispatchToTop(CommonActions.reset({ routes: [{ name: 'nothing' }] }));
  });
}

/** `tabs`: id of the tab layout; `tab`: id of the tab to select. */
export function selectTab(tabs: string, tab: string): void {
  void enqueueCommand(async () => {
    const shown = currentTabs();
    // An id of another tab layout or an unknown tab makes this a no-op.
    if (shown?.id !== tabs || !shown.names.includes(tab)) return;
    const seen = currentStacks()
      .find(({ id }) => id === tab)
      ?.screens.at(-1);
    if (seen) await loadAhead(seen.name);
    await dispatch({ ...TabActions.jumpTo(tab), target: shown.key });
  });
}

export function setDrawerOpen(open: boolean): void {
  void enqueueCommand(async () => {
    const top = currentState();
    const drawer = top && shownDrawer(top);
    if (!drawer || drawer.isOpen === open) return;
    const action = open ? DrawerActions.openDrawer() : DrawerActions.closeDrawer();
    await dispatch({ ...action, target: drawer.key });
  });
}
