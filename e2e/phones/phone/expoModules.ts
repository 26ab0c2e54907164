import type { Memory, Platform } from './Phone';
import { phoneStore } from './phoneStore';
import { stub } from './stub';

type Listener = (...data: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }

  emit(event: string, ...data: unknown[]) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...data);
  }
}

class SharedObject extends EventEmitter {
  release() {}
}

/** Passes on the response of Node's `fetch`, once it has arrived. */
class NativeResponse extends SharedObject {
  original?: Response;

  get status() {
    return this.original?.status;
  }
  get url() {
    return this.original?.url;
  }
  get _rawHeaders() {
    return [...(this.original?.headers ?? [])];
  }
  text() {
    return this.original?.text();
  }
}

class NativeRequest extends SharedObject {
  private readonly controller = new AbortController();

  constructor(private readonly response: NativeResponse) {
    super();
  }

  async start(url: string, init: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
    if (new URL(url).hostname === 'localhost')
      throw new Error('On a phone, localhost is the phone itself, which runs no service');
    this.response.original = await fetch(url, { ...init, body, signal: this.controller.signal });
  }

  cancel() {
    this.controller.abort();
  }
}

class VideoPlayer extends SharedObject {
  play() {
    setTimeout(() => this.emit('playToEnd'));
  }
  pause() {}
}

const permissions = async () => ({ granted: true, status: 'granted' });

/** A photo whose data is only the first bytes of a JPEG file. */
const PHOTO = { uri: 'file:///photo.jpg', base64: '/9j/4A==' };

class PhotoEditor extends SharedObject {
  resize() {
    return this;
  }
  async renderAsync() {
    return this;
  }
  async saveAsync() {
    return PHOTO;
  }
}

/** Modules that this phone lacks. Packages look for them, but work without them. */
const MISSING = ['ExpoGo', 'ExpoObserve'];

/** The global `expo` object, with Expo's native modules. `extra` holds the settings that the app was built with. */
export function expoGlobal(platform: Platform, { keychain, purchases }: Memory, extra: object) {
  const known: Record<string, object> = {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoIap: phoneStore(platform, purchases),
    ExpoImageManipulator: { manipulate: () => new PhotoEditor() },
    ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US' }] },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isInternetReachable: true }) },
    ExponentConstants: { manifest: JSON.stringify({ extra }) },
    ExponentImagePicker: { launchImageLibraryAsync: async () => ({ assets: [PHOTO] }) },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: permissions,
      requestPermissionsAsync: permissions,
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => keychain.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void keychain.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void keychain.delete(key),
    },
    ExpoVideo: { VideoPlayer },
    ExpoUpdates: { isEnabled: false, manifestString: null },
  };

  /**
   * Creates the members that a native module lacks here: a class for a capitalized name, an async function for a name
   * that ends in "Async", and otherwise a function that does nothing.
   */
  const unknown = (name: string) => {
    if (/^[A-Z]/.test(name)) return class extends SharedObject {};
    return name.endsWith('Async') ? async () => null : () => undefined;
  };

  return {
    modules: stub<Record<string, object | undefined>>({}, (name) =>
      MISSING.includes(name) ? undefined : stub(Object.assign(new EventEmitter(), known[name]), unknown),
    ),
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}
