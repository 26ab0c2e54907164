import {
  configureStore,
  type Middleware,
  type Reducer,
  type Store,
  Tuple,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { createDispatchHook, createSelectorHook } from 'react-redux';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import { notificationsReducer } from '@/core/toasts/slice';
import { querySession } from '@/data/jwt';
import { apiClient } from '@/network/ApiClient';
import { apiMiddleware } from '@/network/apiMiddleware';
import { jwtMiddleware } from '@/network/jwtMiddleware';
import type { SessionOperations } from '@/network/session';
import type { Dispatch, RootState, Thunk } from '@/network/types';
import { AnalyticsAdapter } from './analytics/AnalyticsAdapter';
import { analyticsMiddleware } from './analytics/middleware';
import { appReducer } from './app/slice';
import { deeplinkMiddleware } from './links/middleware';
import { endSession, refuseSession } from './session/operations';
import { renewSession } from './session/renewSession';
import { authReducer, LOGOUT } from './session/slice';
import type { ScreensState } from './state';

const analyticsAdapter = new AnalyticsAdapter();

const thunkMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? (action as Thunk)(dispatch as Dispatch, getState) : next(action);

/** Resets all screens at sign-out, so that the next user sees none of the last one's data. */
const resetOnLogout =
  (reducer: Reducer<ScreensState>): Reducer<ScreensState> =>
  (state, action) =>
    reducer(LOGOUT.match(action) ? undefined : state, action);

/** `dispatch` also accepts thunks, but returns no results. To continue after a request, use its callbacks. */
export type AppStore = Store<RootState, UnknownAction> & { dispatch: Dispatch };

export function createAppStore({ screenReducers }: { screenReducers: Reducer<ScreensState> }): AppStore {
  const session: SessionOperations = {
    renew: () => renewSession(store),
    end: endSession,
    refuse: refuseSession,
    notifyNoConnection,
  };
  const store = configureStore({
    reducer: {
      app: appReducer,
      auth: authReducer,
      notifications: notificationsReducer,
      screens: resetOnLogout(screenReducers),
    },
    middleware: () =>
      new Tuple(
        jwtMiddleware(session),
        thunkMiddleware,
        apiMiddleware(apiClient, session),
        analyticsMiddleware(analyticsAdapter),
        deeplinkMiddleware,
      ),
    devTools: false,
  }) as unknown as AppStore;
  querySession.renew = session.renew;
  querySession.end = () => store.dispatch(endSession());
  return store;
}

export const useAppSelector = createSelectorHook().withTypes<RootState>();
export const useAppDispatch = createDispatchHook().withTypes<AppStore['dispatch']>();

export const useCategoryId = () => useAppSelector(({ app }) => app.category);
