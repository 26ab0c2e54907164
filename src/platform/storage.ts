import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { logError } from './log';

/** What opens the account lies in the keychain or keystore, which takes no ":" in names. */
const SECURE_NAMES = new Map([
  ['new:jwt:token', 'new.jwt.token'],
  ['new:jwt:refresh', 'new.jwt.refresh'],
]);

const INSTALLED = 'installed';

let last: Promise<unknown> = Promise.resolve();

/** The phone's safe is slow and takes calls in any order: a read right after a write must find what was written. */
function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const done = last.then(work);
  last = done.catch(() => undefined);
  return done;
}

const clearSecure = () =>
  Promise.all([...SECURE_NAMES.values()].map((name) => SecureStore.deleteItemAsync(name)));

/**
 * The iPhone's keychain outlives the app. Without this a new installation would find itself signed in,
 * perhaps with somebody else's account.
 */
async function forgetEarlierInstallation() {
  if (await AsyncStorage.getItem(INSTALLED)) return;
  await clearSecure();
  await AsyncStorage.setItem(INSTALLED, 'yes');
}

let prepared: Promise<void> | undefined;

function prepare(): Promise<void> {
  prepared ??= forgetEarlierInstallation().catch((error) => {
    prepared = undefined;
    throw error;
  });
  return prepared;
}

/** Texts that outlive the app's run. */
export const storage = {
  async getItem(key: string): Promise<string | null> {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.getItem(key);
    return inTurn(async () => {
      await prepare();
      return SecureStore.getItemAsync(secureName);
    }).catch((error) => {
      // Android can lose the key to what it keeps. Signing in again is better than a start that never ends.
      logError('The safe can’t be read', error);
      return null;
    });
  },

  async setItem(key: string, value: string): Promise<void> {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.setItem(key, value);
    await inTurn(async () => {
      await prepare();
      await SecureStore.setItemAsync(secureName, value);
    });
  },

  async removeItem(key: string): Promise<void> {
    const secureName = SECURE_NAMES.get(key);
    if (!secureName) return AsyncStorage.removeItem(key);
    await inTurn(() => SecureStore.deleteItemAsync(secureName));
  },

  async clear(): Promise<void> {
    await inTurn(clearSecure);
    await AsyncStorage.clear();
    await AsyncStorage.setItem(INSTALLED, 'yes');
  },
};
