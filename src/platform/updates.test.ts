import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  reloadAsync,
  setUpdateRequestHeadersOverride,
} from 'expo-updates';
import { SECOND } from './time';
import { updates } from './updates';

let mockStateChange = (_: { context: { downloadProgress: number } }) => {};
jest.mock('expo-updates', () => ({
  isEnabled: true,
  setUpdateRequestHeadersOverride: jest.fn(),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(),
  addUpdatesStateChangeListener: (listener: typeof mockStateChange) => {
    mockStateChange = listener;
    return { remove: () => undefined };
  },
}));
jest.mock('./config', () => ({ UPDATE_KEYS: { ios: 'key' } }));

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(globalThis, { __DEV__: false });
});

test('the app downloads an update, reports the progress, and restarts right away', async () => {
  jest.mocked(checkForUpdateAsync).mockResolvedValueOnce({ isAvailable: true } as never);
  jest.mocked(fetchUpdateAsync).mockImplementationOnce(async () => {
    mockStateChange({ context: { downloadProgress: 0.25 } });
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

test('the app stops waiting if the update check takes too long, and ignores a late response', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation();
  let respond = (_: object) => {};
  jest.mocked(checkForUpdateAsync).mockReturnValue(
    new Promise((resolve) => {
      respond = resolve as typeof respond;
    }),
  );
  const onStatus = jest.fn();
  void updates.sync({ onStatus });
  await jest.advanceTimersByTimeAsync(9 * SECOND);
  expect(onStatus).toHaveBeenLastCalledWith('checking');
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(onStatus).toHaveBeenLastCalledWith('unknown-error');
  respond({ isAvailable: true });
  await jest.advanceTimersByTimeAsync(SECOND);
  expect(fetchUpdateAsync).not.toHaveBeenCalled();
});
