/*
 * Replaces the web page by a mock that records what it is given, then lets 12 hours pass to check
 * that a renewed token reaches the open page as a script.
 */
import { waitFor } from '@testing-library/react-native';
import type { WebPageProps } from '@/platform/WebPage';
import { openSupport } from '@/routes/nav';
import { mockAppState } from '@/testing/mockAppState';
import { openApp } from '@/testing/openApp';

const HOUR = 3_600_000;

/**
 * Jest moves `jest.mock` above the imports and lets its factory use only outer variables whose
 * names begin with "mock".
 */
const mockAddresses = new Set<string>();
const mockRun = jest.fn();
jest.mock('@/platform/WebPage', () => ({
  WebPage: ({ ref, url, scriptBeforeLoad }: WebPageProps) => {
    // A render with the same URL and script adds nothing to the set, so a second entry would mean
    // a reload.
    mockAddresses.add(`${url} ${scriptBeforeLoad}`);
    if (ref && 'current' in ref) ref.current = { run: mockRun, stop: () => undefined };
    return null;
  },
}));

test('a page that stays open overnight gets a new token without being reloaded', async () => {
  const change = mockAppState();
  await openApp(openSupport);
  await waitFor(() => expect(mockAddresses.size).toBe(1));
  const [first = ''] = mockAddresses;
  // The page also runs the script when it mounts. Forget that call.
  mockRun.mockClear();

  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 12 * HOUR);
  await change('background', 'active');
  await waitFor(() => expect(mockRun).toHaveBeenCalledWith(expect.stringMatching(/^window\.jwt = "eyJ/)));
  expect(first).not.toContain(mockRun.mock.lastCall?.[0]);
  expect([...mockAddresses]).toEqual([first]);
});
