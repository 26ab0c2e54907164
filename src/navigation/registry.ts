import type { ComponentType, ReactNode } from 'react';
import type { ScreenId } from './types';

export interface RegisteredScreen {
  id: ScreenId;
  /** Loads the component's module, when the screen is first needed. */
  load: () => Promise<{ default: ComponentType<never> }>;
}

type ScreenComponent = ComponentType<{ componentId: string }>;

interface Entry {
  load: () => Promise<ScreenComponent>;
  /** Set once the code is there. */
  component?: ScreenComponent;
  /** Puts around the screen what the app puts around every one. `onLeave` leads out of one that has failed. */
  wrap: (screen: ReactNode, onLeave?: () => void) => ReactNode;
}

const entries = new Map<string, Entry>();

function register({ id, load }: RegisteredScreen, wrap: Entry['wrap']): void {
  const entry: Entry = {
    load: async () => {
      // `screen()` has checked the properties against the component's own when the layout was made.
      const module = (await load()) as { default: ScreenComponent };
      entry.component = module.default;
      return module.default;
    },
    wrap,
  };
  entries.set(id, entry);
}

/** A later registration of the same id replaces the earlier one. */
export function registerScreens(screens: RegisteredScreen[], wrap: Entry['wrap']): void {
  for (const registered of screens) register(registered, wrap);
}

export function registeredScreen(name: string): Entry {
  const entry = entries.get(name);
  if (!entry) throw new Error(`No screen "${name}" is registered`);
  return entry;
}

/** For how long, in milliseconds, a command holds up the next one while it waits for a screen's code. */
const PATIENCE = 300;

/** Loads a screen's code ahead of its showing. Shown before the code is there, the screen waits for it itself. */
export async function loadAhead(name: string): Promise<void> {
  const { component, load } = registeredScreen(name);
  if (component) return;
  const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([load().catch(() => undefined), patience]);
}

/** Loads the code of screens that will soon be shown. What can't be loaded is tried again when it is shown. */
export function prepareScreens(names: ScreenId[]): void {
  for (const name of names) void loadAhead(name);
}
