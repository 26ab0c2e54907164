import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, noopAction, type ScreenSlice } from '@/core/slices/helpers';
import type { ActivityAlert, AlertsPage } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';

export interface AlertsDrawerState extends ScreenSlice {
  validationMessage?: string;
  total: number;
  count: number;
  /** All that the user has not seen yet, loaded or not. */
  unseen: number;
  /** Without gaps: page 1 first. */
  alertPages: ActivityAlert[][];
  endReached: boolean;
  /** The page that could not be loaded at the last attempt. */
  failedPage?: number;
}

declare module '@/core/state' {
  interface ScreenStates {
    'nav/AlertsDrawer': AlertsDrawerState;
  }
}

const start: AlertsDrawerState = {
  ...initialState,
  total: 0,
  count: 0,
  unseen: 0,
  alertPages: [],
  endReached: false,
};

type PageAnswer = AlertsPage & { page: number };

export const alertsDrawerSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/alertsDrawer',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    SET_ALERTS_META: (state, { payload }: PayloadAction<Partial<AlertsDrawerState>>) => ({
      ...state,
      ...payload,
    }),
    SET_ALERTS: (state, { payload: { page: _, alerts, ...numbers } }: PayloadAction<PageAnswer>) => ({
      ...state,
      ...numbers,
      alertPages: [alerts],
      endReached: numbers.count === numbers.total,
      failedPage: undefined,
    }),
    APPEND_ALERTS: (state, { payload: { page, alerts, ...numbers } }: PayloadAction<PageAnswer>) => {
      // The list has started again meanwhile. This page comes once more when its turn comes.
      if (page > state.alertPages.length + 1) return state;
      return {
        ...state,
        ...numbers,
        alertPages: [...state.alertPages.slice(0, page - 1), alerts, ...state.alertPages.slice(page)],
        endReached: alerts.length === 0,
        failedPage: undefined,
      };
    },
  },
});

const { actions, request, setError } = alertsDrawerSlice;

/** Only the first page shows the loader: later ones arrive while the user scrolls. */
const QUIETLY = { onLoadStart: undefined, onLoadEnd: undefined };

export const fetchAlerts =
  ({ page = 1, category }: { page?: number; category?: number } = {}): Thunk =>
  (dispatch, getState) => {
    const { app, screens } = getState();
    if (page > 1 && screens.nav.AlertsDrawer.endReached) {
      dispatch(noopAction('End of alerts reached.'));
      return;
    }
    const fail =
      (message: string): Thunk =>
      (then) => {
        then(setError(message));
        then(actions.SET_ALERTS_META({ failedPage: page }));
      };
    dispatch(
      request<Partial<AlertsPage>>({
        url: 'alerts',
        query: { page, categoryId: category || app.category },
        ...(page > 1 ? QUIETLY : {}),
        onSuccess: ({ alerts = [], total = 0, count = 0, unseen = 0 }) => {
          const answer = { page, alerts, total, count, unseen };
          return page === 1 ? actions.SET_ALERTS(answer) : actions.APPEND_ALERTS(answer);
        },
        onError: ({ response }) => fail(response),
        onNoAnswer: ({ message }) => fail(message),
      }),
    );
  };

/** The page after the last one that has come, be it the one that failed before. */
export const fetchNextAlerts = (): Thunk => (dispatch, getState) =>
  dispatch(fetchAlerts({ page: getState().screens.nav.AlertsDrawer.alertPages.length + 1 }));

/** Tells the service of the loaded alerts, then reads them again. */
export const updateSeenAlerts = (): Thunk => (dispatch, getState) => {
  const ids = getState()
    .screens.nav.AlertsDrawer.alertPages.flat()
    .filter(({ seen }) => seen === false)
    .map(({ id }) => id);
  if (ids.length === 0) return;
  // Counts as loading, or the list would show for a moment between the two requests.
  const markSeen: AppAction = request({
    method: 'PATCH',
    url: 'alerts/seen',
    body: JSON.stringify({ ids }),
    onSuccess: () => fetchAlerts(),
    onNoAnswer: ({ message }) => setError(message),
  });
  dispatch(markSeen);
};
