import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { withMemory } from './withMemory';

/** What opens the account lies in the keychain or keystore, which takes no ":" in names. */
const SECURE_NAMES = new Map([
  ['new:jwt:token', 'new.jwt.token'],
  ['new:jwt:refresh', 'new.jwt.refresh'],
]);

const INSTALLED = 'installed';
const noteInstallation = () => AsyncStorage.setItem(INSTALLED, 'yes');

/** Begins the names of what signing out leaves in place. */
const LASTING = 'lasting:';

async function removeAll(isMeant: (name: string) => boolean) {
  const names = await AsyncStorage.getAllKeys();
  await AsyncStorage.multiRemove(names.filter(isMeant));
}

let last: Promise<unknown> = Promise.resolve();

/** The phone's safe is slow and takes calls in any order: the last one made must be the last one done. */
function enqueue<Result>(work: () => Promise<Result>): Promise<Result> {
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
  await noteInstallation();
}

let prepared: Promise<void> | undefined;

function prepare(): Promise<void> {
  prepared ??= forgetEarlierInstallation().catch((error) => {
    prepared = undefined;
    throw error;
  });
  return prepared;
}

/** Texts that outlive the app's run, until somebody signs out. */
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
    // Side by side, so that one that fails doesn't spare the other.
    const isOrdinary = (name: string) => name !== INSTALLED && !name.startsWith(LASTING);
    await Promise.all([enqueue(clearSecure), removeAll(isOrdinary)]);
  },
});

/** Texts that outlive signing out as well. */
export const deviceStorage = withMemory({
  getItem: (key) => AsyncStorage.getItem(LASTING + key),
  setItem: (key, value) => AsyncStorage.setItem(LASTING + key, value),
  removeItem: (key) => AsyncStorage.removeItem(LASTING + key),
  clear: () => removeAll((name) => name.startsWith(LASTING)),
});
