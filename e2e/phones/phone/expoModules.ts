import type { Memory, Platform } from './Phone';
import { phoneStore } from './phoneStore';
import { quiet } from './quiet';

type Listener = (...news: unknown[]) => void;

class EventEmitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => listeners.delete(listener) };
  }

  emit(event: string, ...news: unknown[]) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...news);
  }
}

class SharedObject extends EventEmitter {
  release() {}
}

/** An answer from the network, once its request has filled it in. */
class NativeResponse extends SharedObject {
  answer?: Response;

  get status() {
    return this.answer?.status;
  }
  get url() {
    return this.answer?.url;
  }
  get _rawHeaders() {
    return [...(this.answer?.headers ?? [])];
  }
  text() {
    return this.answer?.text();
  }
}

class NativeRequest extends SharedObject {
  private readonly controller = new AbortController();

  constructor(private readonly response: NativeResponse) {
    super();
  }

  async start(url: string, init: RequestInit, body: Uint8Array<ArrayBuffer> | null) {
    if (new URL(url).hostname === 'localhost') throw new Error('There is no service on the phone itself');
    this.response.answer = await fetch(url, { ...init, body, signal: this.controller.signal });
  }

  cancel() {
    this.controller.abort();
  }
}

/** Plays nothing, and is soon done with it. */
class VideoPlayer extends SharedObject {
  play() {
    setTimeout(() => this.emit('playToEnd'));
  }
  pause() {}
}

const permissions = async () => ({ granted: true, status: 'granted' });

/** The first bytes of a JPEG file. */
const PHOTO = { uri: 'file:///photo.jpg', base64: '/9j/4A==' };

/** Takes the photo as it is, whatever is to become of it. */
class PhotoLab extends SharedObject {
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

/** The app looks for these as well, and does without them. */
const ABSENT = ['ExpoGo', 'ExpoObserve'];

/** What Expo adds to the app's globals. `extra` is what the app was built with. */
export function expoGlobal(platform: Platform, { safe, sales }: Memory, extra: object) {
  const known: Record<string, object> = {
    ExpoFetchModule: { NativeRequest, NativeResponse },
    ExpoIap: phoneStore(platform, sales),
    ExpoImageManipulator: { manipulate: () => new PhotoLab() },
    ExpoLocalization: { getLocales: () => [{ languageTag: 'en-US' }] },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isInternetReachable: true }) },
    ExponentConstants: { manifest: JSON.stringify({ extra }) },
    ExponentImagePicker: { launchImageLibraryAsync: async () => ({ assets: [PHOTO] }) },
    ExpoNotificationPermissionsModule: {
      getPermissionsAsync: permissions,
      requestPermissionsAsync: permissions,
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => safe.get(key) ?? null,
      setValueWithKeyAsync: async (value: string, key: string) => void safe.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void safe.delete(key),
    },
    ExpoVideo: { VideoPlayer },
    ExpoUpdates: { isEnabled: false, manifestString: null },
  };

  /** Names with a capital are classes, and those that end in "Async" promise something. */
  const unknown = (name: string) => {
    if (/^[A-Z]/.test(name)) return class extends SharedObject {};
    return name.endsWith('Async') ? async () => null : () => undefined;
  };

  return {
    modules: quiet<Record<string, object | undefined>>({}, (name) =>
      ABSENT.includes(name) ? undefined : quiet(Object.assign(new EventEmitter(), known[name]), unknown),
    ),
    EventEmitter,
    NativeModule: EventEmitter,
    SharedObject,
    SharedRef: SharedObject,
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  };
}
