import type { ComponentType, ReactNode } from 'react';
import type { ScreenId } from './types';

export interface RegisteredScreen {
  id: ScreenId;
  load: () => Promise<{ default: ComponentType<never> }>;
}

type ScreenComponent = ComponentType<{ componentId: string }>;

interface Entry {
  load: () => Promise<ScreenComponent>;
  /** The screen's component, once its code has loaded. */
  component?: ScreenComponent;
  /** Adds the app's providers and error boundary. `onLeave` closes a screen that has crashed. */
  wrap: (screen: ReactNode, onLeave?: () => void) => ReactNode;
}

const entries = new Map<string, Entry>();

function register({ id, load }: RegisteredScreen, wrap: Entry['wrap']): void {
  const entry: Entry = {
    load: async () => {
      // Safe to cast: `screen()` checks the types of the props.
      const module = (await load()) as { default: ScreenComponent };
      entry.component = module.default;
      return module.default;
    },
    wrap,
  };
  entries.set(id, entry);
}

/** If an id is registered twice, the later screen wins. */
export function registerScreens(screens: RegisteredScreen[], wrap: Entry['wrap']): void {
  for (const registered of screens) register(registered, wrap);
}

export function registeredScreen(name: string): Entry {
  const entry = entries.get(name);
  if (!entry) throw new Error(`No screen "${name}" is registered`);
  return entry;
}

/** How long a navigation command waits for a screen's code, in milliseconds, before it opens the screen anyway. */
const PATIENCE = 300;

/** Gives a screen's code a moment to load before the screen opens, so that it rarely shows a loader. */
export async function loadAhead(name: string): Promise<void> {
  const { component, load } = registeredScreen(name);
  if (component) return;
  const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([load().catch(() => undefined), patience]);
}

/** Preloads the code of screens that the user is likely to open next. If that fails, opening them tries again. */
export function prepareScreens(names: ScreenId[]): void {
  for (const name of names) void loadAhead(name);
}
