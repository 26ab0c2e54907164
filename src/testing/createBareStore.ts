import type { ScreensState } from '@/core/state';
import { createAppStore } from '@/core/store';

/** Creates a Redux store without screens. Tests of queries need one to renew the session token. */
export const createBareStore = () => createAppStore({ screenReducers: () => ({}) as ScreensState });
