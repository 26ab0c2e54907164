import { checkForUpdateAsync, fetchUpdateAsync } from 'expo-updates';
import { SECOND } from './time';
import { updates } from './updates';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  setUpdateRequestHeadersOverride: jest.fn(),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
}));
jest.mock('./config', () => ({ UPDATE_KEYS: { ios: 'key' } }));

test('a start doesn’t wait long for an answer about updates, and one that comes later restarts nothing', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  Object.assign(globalThis, { __DEV__: false });
  let answer = (_: object) => {};
  jest.mocked(checkForUpdateAsync).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve as typeof answer;
    }),
  );
  const onStatus = jest.fn();
  void updates.sync({ onStatus });
  await jest.advanceTimersByTimeAsync(9 * SECOND);
  expect(onStatus).toHaveBeenLastCalledWith('checking');
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(onStatus).toHaveBeenLastCalledWith('unknown-error');
  answer({ isAvailable: true });
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(fetchUpdateAsync).not.toHaveBeenCalled();
});
