import type { ScreensState } from '@/core/state';
import { createAppStore } from '@/core/store';

/**
 * Creates a store without screens. Tests of queries need a store to renew the token that `connection.signIn` has saved.
 */
export const createBareStore = () => createAppStore({ screenReducers: () => ({}) as ScreensState });
