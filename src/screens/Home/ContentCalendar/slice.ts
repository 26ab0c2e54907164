/*
 * Keeps this month's events and themes in the store and fetches them when they are missing or old.
 * refreshEvents decides whether a fetch is due, and fetchEventsForYearMonth notes the request in
 * the state before sending it. When an answer comes, it is stored only if its request is still the
 * noted one, and then the packs of the events to be shown are prefetched.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { eventPacksQuery, prefetchData } from '@/data/queryHooks';
import type { MonthCalendar } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { Thunk } from '@/network/types';
import { MINUTE } from '@/platform/time';
import { packIdsOf, selectEvents } from '../Home/events/selectEvents';

/** In UTC, as on the service. */
interface Month {
  year: number;
  /** 1 to 12. */
  month: number;
}

export interface ContentCalendarState extends ScreenSlice, MonthCalendar {
  /** The last request and its time: responses to earlier ones are dropped. */
  lastRequest?: Month & { at: number };
}

/**
 * Adds this slice's state to the shared type of all screens, so that getState().screens is typed
 * for it.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'home/ContentCalendar': ContentCalendarState;
  }
}

const start: ContentCalendarState = { ...initialState, events: [], themes: {} };

/** This month's events, for the Home tab. The calendar itself loads its months with a query. */
export const contentCalendarSlice = createScreenSlice({
  name: 'nuvramobile/screens/ContentCalendar',
  initialState: start,
  loadingEnds: 'atOnce',
  ofCategory: ['events', 'themes', 'lastRequest'],
  reducers: {
    // Stores the request object itself, because the check for late responses compares by identity.
    ASK_FOR_MONTH: (state, { payload }: PayloadAction<ContentCalendarState['lastRequest']>) => ({
      ...state,
      lastRequest: payload,
    }),
    SET_CALENDAR_DATA: (state, { payload }: PayloadAction<MonthCalendar>) => ({
      ...state,
      events: recordsOf(payload.events),
      themes: payload.themes,
    }),
  },
});

const { ASK_FOR_MONTH, SET_CALENDAR_DATA } = contentCalendarSlice.actions;

/**
 * Must note the request before sending it, or its own answer would be dropped as outdated.
 */
export const fetchEventsForYearMonth =
  ({ year, month }: Month): Thunk =>
  (dispatch, getState) => {
    const request = { year, month, at: Date.now() };
    const show =
      (data?: MonthCalendar): Thunk =>
      (dispatch) => {
        // Two requests for the same month are different objects, so an answer to the earlier one
        // is dropped even though year and month are equal.
        if (getState().screens.home.ContentCalendar.lastRequest !== request) return;
        const events = recordsOf(data?.events);
        dispatch(SET_CALENDAR_DATA({ events, themes: data?.themes ?? {} }));
        // The Home tab can't show the events before their packs have loaded, so load those now.
        const packIds = packIdsOf(selectEvents(events, Date.now()));
        // Not awaited: the events are already in the store, and the packs follow on their own.
        if (packIds.length > 0) void prefetchData(...eventPacksQuery(packIds));
      };
    dispatch(ASK_FOR_MONTH(request));
    dispatch(
      contentCalendarSlice.request<MonthCalendar>({
        url: `calendar/${year}/${month}`,
        ofCategory: true,
        onSuccess: show,
        // A failed request counts as an answer without data, so it empties the events and themes,
        // unless a newer request has been made since.
        onError: () => show(),
      }),
    );
  };

/**
 * Uses the UTC month, which can differ from the phone's: at 01:00 on 1 June in UTC+2 it is still
 * 31 May in UTC, so this gives 5.
 */
const thisMonth = (): Month => {
  const now = new Date();
  return { year: now.getUTCFullYear(), month: now.getUTCMonth() + 1 };
};

export const fetchEventsOfThisMonth = () => fetchEventsForYearMonth(thisMonth());

/** Call this whenever events become visible. */
export const refreshEvents = (): Thunk => (dispatch, getState) => {
  const { lastRequest } = getState().screens.home.ContentCalendar;
  const { year, month } = thisMonth();
  // The time counts from the request, not from its answer, so one still under way also prevents
  // another. Asked at 12:00:00, a refresh at 12:00:30 does nothing and one at 12:01:00 fetches
  // again. Without an earlier request this is false.
  const isRecent =
    lastRequest?.year === year && lastRequest.month === month && Date.now() - lastRequest.at < MINUTE;
  if (!isRecent) dispatch(fetchEventsOfThisMonth());
};
