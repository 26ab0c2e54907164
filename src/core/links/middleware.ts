import { createAction, type Middleware } from '@reduxjs/toolkit';
import type { Dispatch, RootState } from '@/network/types';
import { handleDeeplink } from './router';

/** A link into the app, such as "nuvra://csgo/2022/packs", as the system tells it. */
export const openDeeplink = createAction<{ url?: string }>('nuvramobile/DEEPLINK');

/** Follows a link, then hands the action on. */
export const deeplinkMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  async (action) => {
    if (openDeeplink.match(action))
      handleDeeplink(action.payload, dispatch as Dispatch, getState().app.category);
    next(action);
  };
