import { createAction, type Middleware } from '@reduxjs/toolkit';
import type { RootState } from '@/core/state';
import type { Dispatch } from '@/network/types';
import { routeLink } from './router';

/** A link into the app, such as "nuvra://csgo/2022/packs". */
export const deeplink = createAction<string>('nuvramobile/DEEPLINK');

/** Routes a link, then hands the action on. */
export const deeplinkMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  async (action) => {
    if (deeplink.match(action)) routeLink(action.payload, dispatch as Dispatch, getState().app.category || 0);
    next(action);
  };
