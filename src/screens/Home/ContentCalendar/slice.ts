import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { MonthCalendar } from '@/data/records';
import type { Thunk } from '@/network/types';

interface Month {
  year: number;
  /** From 1. */
  month: number;
}

export interface ContentCalendarState extends ScreenSlice, MonthCalendar {
  /** What was asked for last: only its answer is taken. */
  asked?: Month & { categoryId: number };
}

declare module '@/core/state' {
  interface ScreenStates {
    'home/ContentCalendar': ContentCalendarState;
  }
}

const start: ContentCalendarState = { ...initialState, events: [], themes: {} };

/** One month of events, which the calendar and the Home tab share. */
export const contentCalendarSlice = createScreenSlice({
  name: 'nuvramobile/screens/ContentCalendar',
  initialState: start,
  loadingFalls: 'atOnce',
  reducers: {
    ASK_FOR_MONTH: (state, { payload }: PayloadAction<Month & { categoryId: number }>) => ({
      ...state,
      asked: payload,
    }),
    SET_CALENDAR_DATA: (state, { payload }: PayloadAction<MonthCalendar>) => ({
      ...state,
      events: payload.events,
      themes: payload.themes,
    }),
  },
});

const { ASK_FOR_MONTH, SET_CALENDAR_DATA } = contentCalendarSlice.actions;

export const fetchEventsForYearMonth =
  ({ year, month }: Month): Thunk =>
  (dispatch, getState) => {
    const categoryId = getState().app.category;
    const asked = { categoryId, year, month };
    const show =
      (data: MonthCalendar): Thunk =>
      (then) => {
        if (getState().screens.home.ContentCalendar.asked === asked) then(SET_CALENDAR_DATA(data));
      };
    dispatch(ASK_FOR_MONTH(asked));
    dispatch(
      contentCalendarSlice.request<MonthCalendar>({
        url: `calendar/${year}/${month}`,
        query: { categoryId },
        onSuccess: show,
        onError: () => show({ events: [], themes: {} }),
      }),
    );
  };

export const fetchEventsOfThisMonth = (): Thunk => (dispatch) => {
  const now = new Date();
  dispatch(fetchEventsForYearMonth({ year: now.getFullYear(), month: now.getMonth() + 1 }));
};

/** Asks once more for what was asked for last; its answer may have been lost. */
export const fetchEventsAgain = (): Thunk => (dispatch, getState) => {
  const { asked } = getState().screens.home.ContentCalendar;
  if (asked) dispatch(fetchEventsForYearMonth(asked));
};
