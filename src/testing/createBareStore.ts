import type { ScreensState } from '@/core/state';
import { createAppStore } from '@/core/store';

/** A store without screens. Tests of queries need one: it renews the token that `connection.signIn` has stored. */
export const createBareStore = () => createAppStore({ screenReducers: () => ({}) as ScreensState });
