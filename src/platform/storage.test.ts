/*
 * Tests where values are stored and what survives a restart, a sign-out or a new installation. The
 * keychain is a map in this file, while ordinary storage is the `AsyncStorage` that Jest resolves.
 * Both outlive `loadStorages`, which loads the storage code afresh, so calling it twice acts like
 * closing and reopening the app. Two switches make the keychain slow or unreadable, and the last
 * group replaces ordinary storage with functions that throw.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

/** The keychain. Unlike the app's other storage, it remains when the app is deleted. */
const mockKeychain = new Map<string, string>();

/** Delays writing: on phones, the first write to the keystore takes a while. */
let mockWriteDelay: Promise<void> | undefined;

/**
 * While true, reading from the keychain fails, but writing and deleting still work.
 */
let mockIsKeyLost = false;

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (key: string) => {
    if (mockIsKeyLost) throw new Error('Could not decrypt');
    return mockKeychain.get(key) ?? null;
  },
  setItemAsync: async (key: string, value: string) => {
    // The value reaches the map only after the delay. Until then, reading the keychain directly
    // gives the old value or null.
    await mockWriteDelay;
    // A colon isn't allowed, so a key such as `new:jwt:token` must be converted before it gets
    // here.
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
    mockKeychain.set(key, value);
  },
  deleteItemAsync: async (key: string) => {
    mockKeychain.delete(key);
  },
}));

type Storages = typeof import('./storage');

/** Loads the code again, as after a restart. */
function loadStorages(ordinaryStorage = AsyncStorage): Storages {
  let storages: Storages | undefined;
  jest.isolateModules(() => {
    // Unlike `jest.mock`, `doMock` isn't moved to the top of the file, so it can use the
    // parameter. It must come before `require`, which would otherwise load the storage code with
    // another `AsyncStorage`.
    jest.doMock('@react-native-async-storage/async-storage', () => ({
      __esModule: true,
      default: ordinaryStorage,
    }));
    storages = require('./storage');
  });
  if (!storages) throw new Error('Not loaded');
  return storages;
}

const startApp = (ordinaryStorage?: typeof AsyncStorage) => loadStorages(ordinaryStorage).storage;

// Empties both storages, but doesn't reset `mockWriteDelay` or `mockIsKeyLost`. A test that
// changes those has to set them back itself.
beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  mockKeychain.clear();
  await AsyncStorage.clear();
});

test('the session’s tokens are stored in the keychain, and everything else in ordinary storage', async () => {
  const storage = startApp();
  await storage.setItem('new:jwt:token', 'jwt');
  await storage.setItem('new:jwt:refresh', 'refresh');
  await storage.setItem('category', '2');

  // Compares only the values, because the keychain's keys differ from the names that the app uses.
  expect([...mockKeychain.values()]).toEqual(['jwt', 'refresh']);
  expect(await AsyncStorage.getItem('new:jwt:token')).toBeNull();
  expect(await AsyncStorage.getItem('category')).toBe('2');

  const nextRun = startApp();
  expect(await nextRun.getItem('new:jwt:token')).toBe('jwt');
  await nextRun.removeItem('new:jwt:token');
  expect(await nextRun.getItem('new:jwt:token')).toBeNull();
  expect(await nextRun.getItem('new:jwt:refresh')).toBe('refresh');
});

test('a token can be read while it is being written, and is gone after sign-out', async () => {
  const storage = startApp();
  mockWriteDelay = new Promise((resolve) => setTimeout(resolve, 20));
  // Not awaited: the read below happens while the keychain doesn't have the token yet.
  storage.setItem('new:jwt:token', 'fresh');
  expect(await storage.getItem('new:jwt:token')).toBe('fresh');

  mockWriteDelay = new Promise((resolve) => setTimeout(resolve, 20));
  storage.setItem('new:jwt:token', 'renewed');
  // Sign-out starts while "renewed" is still being written. If the deletion overtook the write,
  // the token would come back afterwards.
  await storage.clear();
  expect(await storage.getItem('new:jwt:token')).toBeNull();
  mockWriteDelay = undefined;
});

test('sign-out deletes the tokens too, and the next sign-in survives a restart', async () => {
  const storage = startApp();
  await storage.setItem('new:jwt:token', 'first');
  await storage.setItem('season', '2022');
  await storage.clear();
  expect(mockKeychain.size).toBe(0);
  expect(await storage.getItem('season')).toBeNull();

  await storage.setItem('new:jwt:token', 'second');
  expect(await startApp().getItem('new:jwt:token')).toBe('second');
});

test('`deviceStorage` keeps its values after sign-out', async () => {
  const { storage, deviceStorage } = loadStorages();
  await storage.setItem('receipts', 'ordinary');
  await deviceStorage.setItem('receipts', 'lasting');
  await storage.clear();
  expect(await loadStorages().deviceStorage.getItem('receipts')).toBe('lasting');
  expect(await loadStorages().storage.getItem('receipts')).toBeNull();
});

test('a new installation doesn’t use the tokens of the last one', async () => {
  await startApp().setItem('new:jwt:token', 'earlier');
  await AsyncStorage.clear(); // happens when the app is deleted

  expect(await startApp().getItem('new:jwt:token')).toBeNull();
  // The old token must be deleted, not just hidden, or it would remain in the keychain.
  expect(mockKeychain.size).toBe(0);
});

test('a token that can’t be read counts as missing, and can be replaced', async () => {
  await startApp().setItem('new:jwt:token', 'old');
  mockIsKeyLost = true;
  // A fresh start, so that the token can't come from the memory of the run that wrote it.
  const storage = startApp();
  expect(await storage.getItem('new:jwt:token')).toBeNull();

  mockIsKeyLost = false;
  await storage.setItem('new:jwt:token', 'new');
  expect(await startApp().getItem('new:jwt:token')).toBe('new');
});

describe('if nothing can be stored', () => {
  // Throws at once instead of returning a rejected promise, so a `catch` on the result alone
  // wouldn't be enough.
  const refuse = () => {
    throw new Error('Not here');
  };

  const full = { getItem: refuse, setItem: refuse, removeItem: refuse, getAllKeys: refuse };
  test.each([
    ['a phone', () => startApp({ ...AsyncStorage, ...full })],
    [
      'a browser',
      () => {
        // Even touching `localStorage` throws here, as in browsers that block site data.
        // `configurable` allows the property to be redefined later.
        Object.defineProperty(globalThis, 'localStorage', { get: refuse, configurable: true });
        return jest.requireActual<typeof import('./storage.web')>('./storage.web').storage;
      },
    ],
  ])('%s remembers everything until the app is closed', async (_, start) => {
    const storage = start();
    // On phones, the first key belongs to the keychain and the second to ordinary storage, so both
    // paths are covered.
    for (const key of ['new:jwt:refresh', 'category']) {
      expect(await storage.getItem(key)).toBeNull();
      await storage.setItem(key, '2');
      expect(await storage.getItem(key)).toBe('2');
      await storage.removeItem(key);
      expect(await storage.getItem(key)).toBeNull();
      // Leaves a value behind, so that `clear` below has something to remove.
      await storage.setItem(key, '3');
    }
    await storage.clear();
    expect(await storage.getItem('new:jwt:refresh')).toBeNull();
    expect(await storage.getItem('category')).toBeNull();
  });

  test('everything is gone after sign-out, even if the phone fails to delete it', async () => {
    await startApp().setItem('season', '2022');
    // Only `multiRemove` fails. Reading still works, so the value of the earlier run is there
    // before sign-out and must be gone after it.
    const storage = startApp({ ...AsyncStorage, multiRemove: refuse });
    expect(await storage.getItem('season')).toBe('2022');
    await storage.clear();
    expect(await storage.getItem('season')).toBeNull();
  });
});
