/*
 * Turns the list of sections into one store, whose state is nested by section and screen key, and
 * registers the screens with the navigator. A listener passes each screen that is shown to the
 * crash reports and to the screen's own callback, if it has one. The store has to exist first,
 * because both the listener and the providers use it.
 */
import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import { fromScreens } from '@/core/fromScreens';
import type { ScreensState } from '@/core/state';
import { createAppStore } from '@/core/store';
import { onScreenShown, registerScreens } from '@/navigation/navigator';
import type { Thunk } from '@/network/types';
import { crashReports } from '@/platform/crashReports';
import { providers } from './providers';
import type { SectionRecord } from './types';

let stopWatching: (() => void) | undefined;

function combineScreens(sections: SectionRecord[]): Reducer<ScreensState> {
  const bySection: Record<string, Reducer> = {};
  for (const { name, screens } of sections) {
    const reducers = Object.entries(screens).flatMap(([key, { reducer }]) =>
      reducer ? [[key, reducer]] : [],
    );
    // A section without reducers gets no key, because `combineReducers` warns about an empty set.
    if (reducers.length > 0) bySection[name] = combineReducers(Object.fromEntries(reducers));
  }
  // TypeScript can't infer the states from a list of sections, so `ScreenStates` declares them.
  return combineReducers(bySection) as unknown as Reducer<ScreensState>;
}

/** May run more than once, because Android can relaunch the app without reloading its code. */
export function buildScreenRegistry(sections: SectionRecord[]) {
  const screens = sections.flatMap((section) => Object.values(section.screens));
  const store = createAppStore({ screenReducers: combineScreens(sections) });

  const onShown = new Map(
    screens.flatMap((screen) =>
      screen.onScreenVisibility ? [[screen.path, screen.onScreenVisibility]] : [],
    ),
  );
  // After a relaunch, the listener of the previous run would still report screens and dispatch to
  // the old store.
  stopWatching?.();
  stopWatching = onScreenShown(({ name }) => {
    crashReports.screenShown(name);
    onShown.get(name)?.(store.dispatch, store.getState);
  });

  fromScreens.preloadSections = (): Thunk => (dispatch) => {
    for (const { preload } of sections) preload?.(dispatch);
  };

  registerScreens(
    screens.map(({ path, load }) => ({ id: path, load })),
    providers(store),
  );
  return store;
}
