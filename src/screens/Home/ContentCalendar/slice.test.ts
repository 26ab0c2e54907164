/*
 * Checks that a late response to an earlier calendar request can't replace the events of a later
 * one.
 */
import { waitFor } from '@testing-library/react-native';
import { SET_CATEGORY } from '@/core/app/slice';
import { setTransport, transport } from '@/platform/http';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchEventsForYearMonth } from './slice';

test('the calendar shows the events that were requested last, even if the responses arrive out of order', async () => {
  const { store } = await startSignedIn();

  // The first response arrives last.
  const { fetch } = transport;
  // Cleared before the fetch is awaited, so the second request already sees false. Only the first
  // response is held back, by 60 ms.
  let isFirst = true;
  setTransport(async (...request) => {
    const delay = isFirst ? 60 : 0;
    isFirst = false;
    const response = await fetch(...request);
    await new Promise((resolve) => setTimeout(resolve, delay));
    return response;
  });

  const now = new Date();
  const month = { year: now.getUTCFullYear(), month: now.getUTCMonth() + 1 };
  const calendar = () => store.getState().screens.home.ContentCalendar;
  store.dispatch(fetchEventsForYearMonth(month));
  // The second request is for the same month but another category, so the title shows which
  // response was kept.
  store.dispatch(SET_CATEGORY(2));
  store.dispatch(fetchEventsForYearMonth(month));
  // Seeing 2 first proves that both requests overlapped. Waiting only for 0 could succeed before
  // they had begun.
  await waitFor(() => expect(calendar().loading).toBe(2));
  await waitFor(() => expect(calendar().loading).toBe(0));
  expect(calendar().events.map(({ title }) => title)).toEqual(['Streamer Weekend']);
});
