import { type ComponentType, type LazyExoticComponent, lazy, type ReactNode } from 'react';
import type { RegisteredScreen } from './navigator';

type Wrap = (screen: ReactNode) => ReactNode;
type ScreenComponent = ComponentType<{ componentId: string }>;

interface Entry {
  load: () => Promise<{ default: ScreenComponent }>;
  /** Set once the code is there. */
  component?: ScreenComponent;
  /** For a screen that is shown before its code is there. */
  lazy: LazyExoticComponent<ScreenComponent>;
  wrap: Wrap;
}

const entries = new Map<string, Entry>();

export function register({ id, load }: RegisteredScreen, wrap: Wrap): void {
  let loading: Promise<{ default: ScreenComponent }> | undefined;
  const entry: Entry = {
    load: () => {
      // `screen()` has checked the properties against the component's own when the layout was made.
      loading ??= (load() as Promise<{ default: ScreenComponent }>).then(
        (module) => {
          entry.component = module.default;
          return module;
        },
        (error) => {
          // The next showing tries again: the network may be back.
          loading = undefined;
          throw error;
        },
      );
      return loading;
    },
    lazy: lazy(() => entry.load()),
    wrap,
  };
  entries.set(id, entry);
}

/**
 * Loads a screen's code ahead of its showing: a screen that React waits for shows its fallback for
 * 300 ms at least.
 */
export async function loadScreen(name: string): Promise<void> {
  const entry = entries.get(name);
  if (!entry) throw new Error(`No screen "${name}" is registered`);
  if (!entry.component) await entry.load();
}

export function registeredScreen(name: string): { Component: ScreenComponent; wrap: Wrap } | undefined {
  const entry = entries.get(name);
  return entry && { Component: entry.component ?? entry.lazy, wrap: entry.wrap };
}
