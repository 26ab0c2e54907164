/*
 * Runs the hook on one mounted component as the fake clock and the date change, then mounts it
 * anew for each language.
 */
import { act, renderHook } from '@testing-library/react-native';
import { MINUTE } from '@/platform/time';
import { i18n } from './i18n';
import { useTimeAgo } from './useTimeAgo';

test('the text is updated as time passes, and is in the app’s language', async () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useTimeAgo, { initialProps: Date.now() });
  expect(result.current).toBe('a few seconds ago');
  // The fake clock moves Date.now() along with the interval, and act applies the resulting render
  // before the next check.
  act(() => jest.advanceTimersByTime(5 * MINUTE));
  expect(result.current).toBe('5 minutes ago');
  rerender(Date.now() - 120 * MINUTE);
  expect(result.current).toBe('2 hours ago');
  // The phone's clock may be behind the service's.
  rerender(Date.now() + 3000);
  expect(result.current).toBe('a few seconds ago');
  jest.useRealTimers();

  // The Arabic counts 10 and 11 sit on either side of the plural rule's limit, count > 10.
  for (const [language, minutes, text] of [
    ['de-DE', 5, 'vor 5 Minuten'],
    ['in-HI', 5, '5 मिनट पहले'],
    ['sa-AR', 10, 'منذ 10 دقائق'],
    ['sa-AR', 11, 'منذ 11 دقيقة'],
  ] as const) {
    await i18n.changeLanguage(language);
    expect(renderHook(() => useTimeAgo(Date.now() - minutes * MINUTE)).result.current).toBe(text);
  }
});
