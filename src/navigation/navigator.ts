import { CommonActions, DrawerActions, StackActions, TabActions } from '@react-navigation/native';
import { type ComponentType, type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import { addBackHandler } from './back';
import { currentState, dispatch, inTurn, isLaunched } from './container';
import { defaults } from './defaults';
import { screenShown, tabSelected, topBarButtonPressed } from './events';
import { drawerParams, modalParams, screenParams, stackParams } from './layout';
import { modalTransition } from './modalTransition';
import { addOverlay, modalsShown, overlays, removeOverlays } from './overlays';
import { loadScreen, register } from './registry';
import { ScreenContext } from './screenContext';
import { freshId, mergeInto } from './showings';
import { type ShownStack, shownDrawer, shownStacks, shownTabs } from './shown';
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
  /** Loads the component's module; called once, when the screen is first needed. */
  load: () => Promise<{ default: ComponentType<never> }>;
}

/** A later registration of the same id replaces the earlier one. */
export function registerScreens(screens: RegisteredScreen[], wrap: (screen: ReactNode) => ReactNode): void {
  for (const registered of screens) register(registered, wrap);
}
/** Loads the code of screens that will soon be shown. What can't be loaded is tried again when it is shown. */
export function prepareScreens(names: ScreenId[]): void {
  for (const name of names) loadScreen(name).catch(() => undefined);
}
export function setDefaultOptions(options: DefaultOptions): void {
  defaults.set(options);
}

const topKey = () => currentState()?.key;
const stacks = () => {
  const top = currentState();
  return top ? shownStacks(top) : [];
};
const findHolder = (componentId: string) =>
  stacks().find(({ screens }) => screens.some(({ id }) => id === componentId));
/** `from`: a screen of the stack, the stack's own id, or the tabs' id for the selected tab's stack. */
const findStack = (from: string) => {
  const tabs = currentTabs();
  const stackId = tabs?.id === from ? tabs.selected : from;
  return findHolder(from) ?? stacks().find(({ id }) => id === stackId);
};

/** Replaces everything that is shown, modals and overlays included. */
export function setRoot(root: RootLayout): void {
  void inTurn(async () => {
    const first = 'drawer' in root ? root.drawer.center.tabs[0] : 'stack' in root ? root.stack : undefined;
    const seen = 'screen' in root ? root.screen : first?.screens.at(-1);
    const left = 'drawer' in root ? root.drawer.left : undefined;
    await Promise.all([seen, left].map((shown) => shown && loadScreen(shown.name)));

    removeOverlays(() => true);
    const route =
      'drawer' in root
        ? { name: 'drawer', params: drawerParams(root.drawer) }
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

/** `from`: a screen of the stack, or the stack's own id. */
export function push(from: string, screen: ScreenLayout): void {
  void inTurn(async () => {
    await loadScreen(screen.name);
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
/** How many screens lie above the one with this id. */
const countAbove = (stack: ShownStack | undefined, id: string) =>
  stack ? stack.screens.length - 1 - stack.screens.findLastIndex((showing) => showing.id === id) : 0;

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
    if (seen) await loadScreen(seen.name);
    await dispatch({ ...StackActions.push('modal', modalParams(modal)), target: topKey() });
    // The next command needn't wait for it.
    void modalTransition().then(() => modalsShown.set(modalsShown.get() + 1));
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
    await loadScreen(screen.name);
    addOverlay({ screen: { ...screen, id }, passTouches });
  });
  return id;
}
export function dismissOverlay(componentId: string): void {
  void inTurn(() => {
    const meant = overlays.get().findLast(({ showing }) => showing.id === componentId);
    removeOverlays((overlay) => overlay === meant);
  });
}

export function mergeOptions(componentId: string, options: ScreenOptions): void {
  void inTurn(() => {
    const screens = [...overlays.get().map(({ showing }) => showing), ...stacks().flatMap(uppermostFirst)];
    const showing = screens.find(({ id }) => id === componentId);
    if (showing) mergeInto(showing, options);
  });
}
const uppermostFirst = ({ screens }: ShownStack) => [...screens].reverse();

/** `tabs`: the id of the tabs' layout; `tab`: the id of one of its stacks. */
export function selectTab(tabs: string, tab: string): void {
  void inTurn(async () => {
    const shown = currentTabs();
    if (shown?.id !== tabs || !shown.names.includes(tab)) return;
    const seen = stacks()
      .find(({ id }) => id === tab)
      ?.screens.at(-1);
    if (seen) await loadScreen(seen.name);
    await dispatch({ ...TabActions.jumpTo(tab), target: shown.key });
  });
}
const currentTabs = () => {
  const top = currentState();
  return top && shownTabs(top);
};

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
  const showing = useContext(ScreenContext)?.showing;
  const handle = useEffectEvent(handler);
  useEffect(() => showing && addBackHandler(showing, () => handle()), [showing]);
}
/** Whether the calling screen is the one on top. */
export function useIsShown(): boolean {
  return useContext(ScreenContext)?.isShown ?? true;
}
