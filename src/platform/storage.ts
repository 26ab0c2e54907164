import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { withMemory } from './withMemory';

/** The session's tokens are kept in the phone's keychain or keystore, where names can't contain ":". */
const SECURE_NAMES = new Map([
  ['new:jwt:token', 'new.jwt.token'],
  ['new:jwt:refresh', 'new.jwt.refresh'],
]);

const INSTALLED = 'installed';
const markInstalled = () => AsyncStorage.setItem(INSTALLED, 'yes');

/** Prefix for the names of values that remain after sign-out. */
const LASTING = 'lasting:';

async function removeAll(isMeant: (name: string) => boolean) {
  const names = await AsyncStorage.getAllKeys();
  await AsyncStorage.multiRemove(names.filter(isMeant));
}

let last: Promise<unknown> = Promise.resolve();

/** Runs calls to the keychain one after another. It is slow, and could otherwise finish an older call last. */
function enqueue<Result>(work: () => Promise<Result>): Promise<Result> {
  const done = last.then(work);
  last = done.catch(() => undefined);
  return done;
}

const clearSecure = () =>
  Promise.all([...SECURE_NAMES.values()].map((name) => SecureStore.deleteItemAsync(name)));

/**
 * On iPhones, the keychain remains when the app is deleted. Without this, a new installation would start signed in,
 * maybe with another user's account.
 */
async function clearEarlierInstallation() {
  if (await AsyncStorage.getItem(INSTALLED)) return;
  await clearSecure();
  await markInstalled();
}

let prepared: Promise<void> | undefined;

function prepare(): Promise<void> {
  prepared ??= clearEarlierInstallation().catch((error) => {
    prepared = undefined;
    throw error;
  });
  return prepared;
}

/** Stores strings on the phone until the user signs out. */
export const storage = withMemory({
  async getItem(key) {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.getItem(key);
    return enqueue(async () => {
      await prepare();
      return SecureStore.getItemAsync(secureName);
    });
  },

  async setItem(key, value) {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.setItem(key, value);
    await enqueue(async () => {
      await prepare();
      await SecureStore.setItemAsync(secureName, value);
    });
  },

  async removeItem(key) {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.removeItem(key);
    await enqueue(() => SecureStore.deleteItemAsync(secureName));
  },

  async clear() {
    const isOrdinary = (name: string) => name !== INSTALLED && !name.startsWith(LASTING);
    // Start both at once, so that if one fails, the other still runs.
    await Promise.all([enqueue(clearSecure), removeAll(isOrdinary)]);
  },
});

/** Stores strings on the phone, where they remain after sign-out. */
export const deviceStorage = withMemory({
  getItem: (key) => AsyncStorage.getItem(LASTING + key),
  setItem: (key, value) => AsyncStorage.setItem(LASTING + key, value),
  removeItem: (key) => AsyncStorage.removeItem(LASTING + key),
  clear: () => removeAll((name) => name.startsWith(LASTING)),
});
