import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  reloadAsync,
  setUpdateRequestHeadersOverride,
} from 'expo-updates';
import { SECOND } from './time';
import { updates } from './updates';

let mockTell = (_: { context: { downloadProgress: number } }) => {};
jest.mock('expo-updates', () => ({
  isEnabled: true,
  setUpdateRequestHeadersOverride: jest.fn(),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
  addUpdatesStateChangeListener: (listener: typeof mockTell) => {
    mockTell = listener;
    return { remove: () => undefined };
  },
}));
jest.mock('./config', () => ({ UPDATE_KEYS: { ios: 'key' } }));

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(globalThis, { __DEV__: false });
});

test('a newer build is fetched, tells how far it has come, and is taken up at once', async () => {
  jest.mocked(checkForUpdateAsync).mockResolvedValueOnce({ isAvailable: true } as never);
  jest.mocked(fetchUpdateAsync).mockImplementationOnce(async () => {
    mockTell({ context: { downloadProgress: 0.25 } });
    expect(reloadAsync).not.toHaveBeenCalled();
    return {} as never;
  });
  const onStatus = jest.fn();
  const onProgress = jest.fn();
  await updates.sync({ onStatus, onProgress });
  expect(setUpdateRequestHeadersOverride).toHaveBeenCalledWith({ 'expo-channel-name': 'key' });
  expect(onProgress.mock.calls).toEqual([[{ receivedBytes: 25, totalBytes: 100 }]]);
  expect(reloadAsync).toHaveBeenCalledTimes(1);
  expect(onStatus.mock.calls.flat()).toEqual(['checking', 'downloading', 'installing', 'installing']);
});

test('a start doesn’t wait long for an answer about updates, and one that comes later restarts nothing', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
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
