/*
 * Hands the URL of each `openDeeplink` action to the router, with the category that is current at
 * that moment. All actions, links included, then go on to the next middleware.
 */
import { createAction, type Middleware } from '@reduxjs/toolkit';
import type { Dispatch, RootState } from '@/network/types';
import { handleDeeplink } from './router';

/** Opens what a link points to, such as "nuvra://csgo/2022/packs". */
export const openDeeplink = createAction<{ url?: string }>('nuvramobile/DEEPLINK');

export const deeplinkMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  async (action) => {
    if (openDeeplink.match(action))
      handleDeeplink(action.payload, dispatch as Dispatch, getState().app.category);
    next(action);
  };
