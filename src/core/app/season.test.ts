/*
 * Checks which season is selected after the settings load, and what is stored for the next start.
 * Each test replaces the transport with one that gives the same answer to all requests, then
 * dispatches the real operations on a new store. The results are read from the state and from
 * storage.
 */
import { waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { setTransport } from '@/platform/http';
import { storage } from '@/platform/storage';
import { sections } from '@/screens/sections';
import { getSettings, setCategory, setSeason } from './operations';
import type { SeasonValue } from './slice';

const requests: string[] = [];

/** Makes the service answer all requests with these settings. */
function respondWith(settings: unknown) {
  setTransport(async (input) => {
    requests.push(String(input));
    return new Response(JSON.stringify({ success: true, data: settings }));
  });
}

beforeEach(async () => {
  requests.length = 0;
  // The operations write to storage, so a season stored by an earlier test would break the last
  // test, which expects none.
  await storage.clear();
});

// A season that the settings list is kept in its own form: '2021' stays a string although the list
// has the number 2021. Otherwise the first listed season is taken as it is, here the number 2022.
// '2017' stays when the named season is listed, because `seasonOf` gives both the same id.
test.each<[before: SeasonValue | undefined, settings: object, after: SeasonValue | undefined]>([
  // The app's initial season is a number, but these are strings.
  [undefined, { seasons: ['2022', '2021'] }, '2022'],
  ['2021', { seasons: ['2022', '2021'] }, '2021'],
  ['2019', { seasons: ['2022', '2021'] }, '2022'],
  ['2021', { seasons: [2022, 2021] }, '2021'],
  ['2019', { seasons: [2022, 2021] }, 2022],
  ['2017', { seasons: ['2022', 'Zaruvavi Vaveziv'] }, '2017'],
  ['2017', { seasons: ['2022'] }, '2022'],
  ['2019', { seasons: [] }, '2019'],
  ['2019', {}, '2019'],
])('from the season %j, the settings %j lead to the season %j', async (before, settings, after) => {
  respondWith(settings);
  const { dispatch, getState } = buildScreenRegistry(sections);
  if (before) {
    dispatch(setSeason(before));
    // `applySettings` compares the settings with the season in the state, so it must be there
    // first.
    await waitFor(() => expect(getState().app.season).toBe(before));
  }
  dispatch(getSettings());
  await waitFor(() => expect(getState().app.settings).toEqual(settings));
  await waitFor(() => expect(getState().app.season).toBe(after));
  expect(requests).toEqual([expect.stringContaining('settings/ios?categoryId=1')]);
});

test('if the settings are empty, the defaults stay', async () => {
  respondWith(null);
  const { dispatch, getState } = buildScreenRegistry(sections);
  const { settings } = getState().app;
  dispatch(getSettings());
  await waitFor(() => expect(getState().app.loading).toBe(0));
  // The same object, not just an equal one: the empty response must not reach the state.
  expect(getState().app.settings).toBe(settings);
});

test('the next start remembers the category, and the season if it was selected with it', async () => {
  // Settings without seasons, so that `applySettings` doesn't select one and store it.
  respondWith({});
  const { dispatch, getState } = buildScreenRegistry(sections);
  const done = jest.fn();
  dispatch(setCategory(5, null, done));
  // Called during the dispatch, without waiting for the settings.
  expect(done).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(getState().app.category).toBe(5));
  expect([await storage.getItem('category'), await storage.getItem('season')]).toEqual(['5', null]);
  dispatch(setCategory(2, '2020'));
  await waitFor(() => expect(getState().app.season).toBe('2020'));
  expect([await storage.getItem('category'), await storage.getItem('season')]).toEqual(['2', '2020']);
});
