import type { NotificationItem } from '@/core/toasts/slice';
import type { AppSlice } from './app/slice';
import type { AuthState } from './session/slice';

/**
 * Each screen slice adds its state here under '<section>/<ScreenKey>':
 *
 *   declare module '@/core/state' {
 *     interface ScreenStates { 'packs/ViewPack': ViewPackState }
 *   }
 *
 * TypeScript can't infer the store's type from the slices, because the slices use that type themselves.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface ScreenStates {}

type SectionOf<Path> = Path extends `${infer Section}/${string}` ? Section : never;

export type ScreensState = {
  [Section in SectionOf<keyof ScreenStates>]: {
    [Path in keyof ScreenStates as Path extends `${Section}/${infer Key}` ? Key : never]: ScreenStates[Path];
  };
};

declare module '@/network/types' {
  interface RootState {
    app: AppSlice;
    auth: AuthState;
    notifications: NotificationItem[];
    screens: ScreensState;
  }
}
