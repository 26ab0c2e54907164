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
import { apiClient } from '@/network/ApiClient';
import { apiMiddleware } from '@/network/apiMiddleware';
import { jwtMiddleware } from '@/network/jwtMiddleware';
import type { SessionOperations } from '@/network/session';
import type { Dispatch, RootState, Thunk } from '@/network/types';
import { AnalyticsAdapter } from './analytics/AnalyticsAdapter';
import { analyticsMiddleware } from './analytics/middleware';
import { appReducer } from './app/slice';
import { deeplinkMiddleware } from './links/middleware';
import { endSession, refreshJWT, refuseSession } from './session/operations';
import { authReducer, LOGOUT } from './session/slice';
import type { ScreensState } from './state';

const session: SessionOperations = {
  refreshed: refreshJWT,
  end: endSession,
  refused: refuseSession,
  noConnection: notifyNoConnection,
};

const analyticsAdapter = new AnalyticsAdapter();

/** Runs action functions; their results go nowhere. */
const thunkMiddleware: Middleware<object, RootState> =
  ({ dispatch, getState }) =>
  (next) =>
  (action) =>
    typeof action === 'function' ? (action as Thunk)(dispatch as Dispatch, getState) : next(action);

/** The next account on the phone sees nothing of the last one. */
const forgottenOnLogout =
  (reducer: Reducer<ScreensState>): Reducer<ScreensState> =>
  (state, action) =>
    reducer(LOGOUT.match(action) ? undefined : state, action);

/** Takes action functions too, and gives nothing back: work that follows a request goes into its callbacks. */
export type AppStore = Store<RootState, UnknownAction> & { dispatch: Dispatch };

export function createAppStore({ screenReducers }: { screenReducers: Reducer<ScreensState> }): AppStore {
  return configureStore({
    reducer: {
      app: appReducer,
      auth: authReducer,
      notifications: notificationsReducer,
      screens: forgottenOnLogout(screenReducers),
    },
    middleware: () =>
      new Tuple(
        jwtMiddleware(apiClient, session),
        thunkMiddleware,
        apiMiddleware(apiClient, session),
        analyticsMiddleware(analyticsAdapter),
        deeplinkMiddleware,
      ),
    devTools: false,
  }) as unknown as AppStore;
}

export const useAppSelector = createSelectorHook().withTypes<RootState>();
export const useAppDispatch = createDispatchHook().withTypes<AppStore['dispatch']>();

export const useCategoryId = () => useAppSelector(({ app }) => app.category);
