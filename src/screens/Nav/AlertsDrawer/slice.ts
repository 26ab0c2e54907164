/*
 * Keeps the loaded alerts and the number of unseen ones, and talks to the alerts endpoints.
 * Loading a page stores its items and takes the unseen count from the same answer. Marking alerts
 * as seen reads the loaded items back from the store, sends their IDs and then renews the list.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { NOT_LOADED, type PagedItems, pagedList } from '@/core/slices/pagedList';
import type { ActivityAlert, AlertsPage } from '@/data/records';
import type { Thunk } from '@/network/types';

export interface AlertsDrawerState extends ScreenSlice {
  validationMessage?: string;
  alerts: PagedItems<ActivityAlert>;
  /** Number of alerts that the user hasn't seen, including those that aren't loaded. */
  unseen: number;
}

/**
 * Adds this slice's state to the shared type by declaration merging. It has no effect at run time.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'nav/AlertsDrawer': AlertsDrawerState;
  }
}

const start: AlertsDrawerState = { ...initialState, alerts: NOT_LOADED, unseen: 0 };

export const alertsDrawerSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/alertsDrawer',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  ofCategory: ['alerts', 'unseen'],
  reducers: {
    SET_ALERTS: (state, { payload }: PayloadAction<AlertsDrawerState['alerts']>) => ({
      ...state,
      alerts: payload,
    }),
    SET_UNSEEN: (state, { payload }: PayloadAction<number>) => ({ ...state, unseen: payload }),
  },
});

const { SET_ALERTS, SET_UNSEEN } = alertsDrawerSlice.actions;

export const alertsList = pagedList<ActivityAlert, Partial<AlertsPage>>({
  slice: alertsDrawerSlice,
  read: ({ screens }) => screens.nav.AlertsDrawer.alerts,
  set: SET_ALERTS,
  request: (page) => ({
    url: 'alerts',
    ofCategory: true,
    query: { page },
    // An answer without a count sets it to 0.
    onSuccess: ({ unseen = 0 }) => SET_UNSEEN(unseen),
  }),
  itemsOf: ({ alerts, total }) => ({ items: alerts, total }),
});

/**
 * Covers only alerts that are loaded. With loaded alerts 4 (unseen) and 5 (seen), the body is
 * {"ids":[4]}.
 */
export const updateSeenAlerts = (): Thunk => (dispatch, getState) => {
  const { items = [] } = alertsList.read(getState());
  const ids = items.filter(({ seen }) => seen === false).map(({ id }) => id);
  // Without this, an empty list of IDs would still cause a request and a renewal.
  if (ids.length === 0) return;
  dispatch(
    alertsDrawerSlice.request({
      method: 'PATCH',
      url: 'alerts/seen',
      body: JSON.stringify({ ids }),
      onSuccess: alertsList.renew,
    }),
  );
};
