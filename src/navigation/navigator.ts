import { CommonActions, DrawerActions, StackActions, TabActions } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useContext } from 'react';
import { currentState, dispatch, inTurn, isLaunched, next } from './container';
import { defaults } from './defaults';
import { screenShown, tabSelected, topBarButtonPressed } from './events';
import { countAbove, currentStacks, currentTabs, findHolder, findStack } from './find';
import { backHandlers, closeHandlers } from './handlers';
import { drawerParams, modalParams, screenParams, stackParams } from './layout';
import { modalTransition } from './modalTransition';
import { addOverlay, isBlocking, modalsBegun, modalsRisen, overlays, removeOverlays } from './overlays';
import { preparedFor } from './prepared';
import { loadAhead, register } from './registry';
import { ScreenContext } from './screenContext';
import { freshId, isNamed, mergeInto } from './showings';
import { type ShownStack, shownDrawer } from './shown';
import type {
  DefaultOptions,
  ModalLayout,
  OverlayLayout,
  RootLayout,
  ScreenId,
  ScreenLayout,
  ScreenOptions,
  ScreenProps,
  ScreenShownEvent,
  TabSelectedEvent,
  TopBarButtonEvent,
} from './types';

type PropsArgument<Id extends ScreenId> =
  Partial<ScreenProps[Id]> extends ScreenProps[Id]
    ? [props?: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }]
    : [props: ScreenProps[Id], place?: { id?: string; options?: ScreenOptions }];

/** Names a screen to show, with its properties, and optionally a fixed component id and options. */
export function screen<Id extends ScreenId>(name: Id, ...[props, place]: PropsArgument<Id>): ScreenLayout {
  return { name, id: place?.id, props: props ?? {}, options: place?.options ?? {} };
}

export interface RegisteredScreen {
  id: ScreenId;
  /** Loads the component's module, when the screen is first needed. */
  load: () => Promise<{ default: ComponentType<never> }>;
}

/** A later registration of the same id replaces the earlier one. */
export function registerScreens(screens: RegisteredScreen[], wrap: (screen: ReactNode) => ReactNode): void {
  for (const registered of screens) register(registered, wrap);
}
/** Loads the code of screens that will soon be shown. What can't be loaded is tried again when it is shown. */
export function prepareScreens(names: ScreenId[]): void {
  for (const name of names) void loadAhead(name);
}
export function setDefaultOptions(options: DefaultOptions): void {
  defaults.set(options);
}

const topKey = () => currentState()?.key;

/** Replaces everything that is shown, modals and overlays included. */
export function setRoot(root: RootLayout): void {
  void inTurn(async () => {
    const first = 'drawer' in root ? root.drawer.center.tabs[0] : 'stack' in root ? root.stack : undefined;
    const seen = 'screen' in root ? root.screen : first?.screens.at(-1);
    const left = 'drawer' in root ? root.drawer.left : undefined;
    await Promise.all([seen, left].map((shown) => shown && loadAhead(shown.name)));

    removeOverlays(() => true);
    const route =
      'drawer' in root
        ? (preparedFor(root.drawer) ?? { name: 'drawer', params: drawerParams(root.drawer) })
        : { name: 'stack', params: stackParams('stack' in root ? root.stack : { screens: [root.screen] }) };
    await dispatch({ ...CommonActions.reset({ routes: [route] }), target: topKey() });
  });
}
/** Takes everything off the screen until the next root comes. Resolves when it has gone. */
export async function clearRoot(): Promise<void> {
  if (!isLaunched.get()) return;
  await inTurn(async () => {
    removeOverlays(() => true);
    await dispatch({ ...CommonActions.reset({ routes: [{ name: 'nothing' }] }), target: topKey() });
  });
}

const isOnTop = (componentId: string): boolean => {
  const uppermost = currentStacks()[0]?.screens.at(-1);
  return uppermost !== undefined && isNamed(uppermost, componentId);
};

/**
 * `from`: a screen of the stack, or the stack's own id. `ifOnTop` is for what comes late: it opens only while that
 * screen is still on top, and takes nobody away from where they have gone meanwhile.
 */
export function push(from: string, screen: ScreenLayout, { ifOnTop = false } = {}): void {
  void inTurn(async () => {
    await loadAhead(screen.name);
    if (ifOnTop && !isOnTop(from)) return;
    const stack = findStack(from);
    if (!stack) {
      // Its modal may have been closed meanwhile. A wrong id shows in development.
      if (__DEV__) console.warn(`"${screen.name}" isn't opened: "${from}" isn't shown`);
      return;
    }
    await dispatch({ ...StackActions.push('screen', screenParams(screen)), target: stack.key });
  });
}

/** Takes screens off a stack, but never its first. */
async function takeOff(stack: ShownStack | undefined, count: number): Promise<void> {
  const taken = stack ? Math.min(count, stack.screens.length - 1) : 0;
  if (taken > 0) await dispatch({ ...StackActions.pop(taken), target: stack?.key });
}

/** Takes the screen with this component id, and all above it, off its stack. */
export function pop(componentId: string): void {
  void inTurn(() => {
    const stack = findHolder(componentId);
    return takeOff(stack, countAbove(stack, componentId) + 1);
  });
}
/** Goes back until the screen with this component id is on top. */
export function popTo(componentId: string): void {
  void inTurn(() => {
    const stack = findHolder(componentId);
    return takeOff(stack, countAbove(stack, componentId));
  });
}
/** `from`: a screen of the stack, or the stack's own id. */
export function popToRoot(from: string): void {
  void inTurn(() => takeOff(findStack(from), Number.POSITIVE_INFINITY));
}

export function showModal(modal: ModalLayout): void {
  void inTurn(async () => {
    const seen = modal.screens.at(-1);
    if (seen) await loadAhead(seen.name);
    await dispatch({ ...StackActions.push('modal', modalParams(modal)), target: topKey() });
    modalsBegun.set(modalsBegun.get() + 1);
    // The next command needn't wait for it.
    void modalTransition().then(() => modalsRisen.set(modalsRisen.get() + 1));
  });
}

/** Dismisses the modals from a layer on. Resolves when they have gone. */
async function dismissFrom(findLayer: () => number | undefined): Promise<void> {
  // With nothing on the screen there is nothing to wait for.
  if (!isLaunched.get()) return;
  const hasDismissed = await inTurn(async () => {
    const layer = findLayer();
    const count = layer ? (currentState()?.routes.length ?? 0) - layer : 0;
    if (count > 0) await dispatch({ ...StackActions.pop(count), target: topKey() });
    return count > 0;
  });
  if (hasDismissed) await modalTransition();
}

/** Dismisses the modal that holds this component, with those above it. Resolves when it has gone. */
export function dismissModal(componentId: string): Promise<void> {
  return dismissFrom(() => findStack(componentId)?.layer);
}
export function dismissAllModals(): Promise<void> {
  return dismissFrom(() => 1);
}

/** Returns the overlay's component id. */
export function showOverlay({ screen, passTouches }: OverlayLayout): string {
  const id = screen.id ?? freshId();
  void inTurn(async () => {
    await loadAhead(screen.name);
    addOverlay({ screen: { ...screen, id }, passTouches });
  });
  return id;
}
export function dismissOverlay(componentId: string): void {
  void inTurn(() => {
    const meant = overlays.get().findLast(({ showing }) => isNamed(showing, componentId));
    removeOverlays((overlay) => overlay === meant);
  });
}
/** Dismisses the questions and sheets that keep touches from what lies beneath. Notices stay. */
export function dismissBlockingOverlays(): void {
  void inTurn(() => removeOverlays(isBlocking));
}

/** Opens a modal once no question or sheet is open: it would cover that on iPhones, and lie beneath it elsewhere. */
export function whenUncovered(show: () => void): void {
  if (overlays.get().some(isBlocking)) void next(overlays).then(() => whenUncovered(show));
  else show();
}

/** Goes back from wherever the screen is shown: each step finds nothing to do unless it is the right one. */
export function leave(componentId: string): void {
  dismissOverlay(componentId);
  pop(componentId);
  void dismissModal(componentId);
}

export function mergeOptions(componentId: string, options: ScreenOptions): void {
  void inTurn(() => {
    const screens = [
      ...overlays.get().map(({ showing }) => showing),
      ...currentStacks().flatMap(uppermostFirst),
    ];
    const showing = screens.find((one) => isNamed(one, componentId));
    if (showing) mergeInto(showing, options);
  });
}
const uppermostFirst = ({ screens }: ShownStack) => [...screens].reverse();

/** `tabs`: the id of the tabs' layout; `tab`: the id of one of its stacks. */
export function selectTab(tabs: string, tab: string): void {
  void inTurn(async () => {
    const shown = currentTabs();
    if (shown?.id !== tabs || !shown.names.includes(tab)) return;
    const seen = currentStacks()
      .find(({ id }) => id === tab)
      ?.screens.at(-1);
    if (seen) await loadAhead(seen.name);
    await dispatch({ ...TabActions.jumpTo(tab), target: shown.key });
  });
}

export function setDrawerOpen(open: boolean): void {
  void inTurn(async () => {
    const top = currentState();
    const drawer = top && shownDrawer(top);
    // Asked for what it shows already, the drawer draws nothing, and the next command would wait for that.
    if (!drawer || drawer.isOpen === open) return;
    const action = open ? DrawerActions.openDrawer() : DrawerActions.closeDrawer();
    await dispatch({ ...action, target: drawer.key });
  });
}

/* Each listener stays until the returned function is called. */

/** Tells at once if the app has been launched already. */
export function onAppLaunched(listener: () => void): () => void {
  const tellIfLaunched = () => {
    if (isLaunched.get()) listener();
  };
  tellIfLaunched();
  return isLaunched.listen(tellIfLaunched);
}
export const onScreenShown: (listener: (event: ScreenShownEvent) => void) => () => void = screenShown.listen;
export const onTopBarButtonPressed: (listener: (event: TopBarButtonEvent) => void) => () => void =
  topBarButtonPressed.listen;
export const onTabSelected: (listener: (event: TabSelectedEvent) => void) => () => void = tabSelected.listen;

/** While the calling screen is on top, `handler` gets "back" first; true means handled. */
export function useBack(handler: () => boolean): void {
  backHandlers.useHandler(handler);
}
/** What the close button in the calling screen's bar does. Without it, it closes the screen's modal. */
export function useCloseModal(handler: () => void): void {
  closeHandlers.useHandler(() => {
    handler();
    return true;
  });
}
/** Whether the calling screen is the one on top. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}
