import type { ComponentType, ReactNode } from 'react';
import type { RegisteredScreen } from './navigator';

type ScreenComponent = ComponentType<{ componentId: string }>;

interface Entry {
  load: () => Promise<ScreenComponent>;
  /** Set once the code is there. */
  component?: ScreenComponent;
  /** Puts around the screen what the app puts around every one. */
  wrap: (screen: ReactNode) => ReactNode;
}

const entries = new Map<string, Entry>();

export function register({ id, load }: RegisteredScreen, wrap: Entry['wrap']): void {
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
