/*
 * Builds the table in which the app looks up native modules by name. Constants are copied into the
 * app's engine, storage answers through callbacks, and sockets report back later through `emit`.
 * The storage map belongs to the caller, so its entries outlive this table.
 */
import WebSocket from 'ws';
import { dependencies } from '../../../package.json';
import type { Engine } from './Engine';
import type { Platform } from './Phone';
import { stub } from './stub';

type Callback = (error: null, result?: unknown) => void;

interface Options {
  platform: Platform;
  engine: Engine;
  address?: string;
  storage: Map<string, string>;
  dom: object;
  emit: (event: string, data: object) => void;
  onError: (text: string) => void;
}

const DENSITY = 3;
const WINDOW = { width: 390, height: 844, scale: DENSITY, fontScale: 1 };
const PIXELS = { ...WINDOW, width: WINDOW.width * DENSITY, height: WINDOW.height * DENSITY };
/**
 * Needs a plain version in package.json: a prefix such as `^` would turn `major` into NaN.
 */
const [major, minor] = dependencies['react-native'].split('.').map(Number);

/** Modules that this phone lacks. Packages look for them, but work without them. */
const MISSING = /^(Expo|EX|PlatformLocalStorage|RNC_)/;

/**
 * Each method calls back before it returns, with null in the place of an error.
 */
const asyncStorage = (storage: Map<string, string>) => ({
  multiGet(keys: string[], callback: Callback) {
    // Keeps the order of the keys. If only `a` is stored, as `1`, asking for `a` and `b` gives
    // `[['a', '1'], ['b', null]]`.
    const entries = keys.map((key) => [key, storage.get(key) ?? null]);
    callback(null, entries);
  },
  multiSet(entries: [string, string][], callback: Callback) {
    for (const [key, value] of entries) storage.set(key, value);
    callback(null);
  },
  multiRemove(keys: string[], callback: Callback) {
    for (const key of keys) storage.delete(key);
    callback(null);
  },
  clear(callback: Callback) {
    storage.clear();
    callback(null);
  },
});

/**
 * The app picks the id of each socket, and every event carries it so that the app can tell which
 * socket it belongs to.
 */
function webSockets(emit: Options['emit']) {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const socket = new WebSocket(url);
      sockets.set(id, socket);
      socket.on('open', () => emit('websocketOpen', { id }));
      socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('close', (code) => emit('websocketClosed', { id, code }));
      // Without this listener, Node would throw the error of a failed connection. `ws` emits
      // `close` afterwards, so the app gets both events.
      socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };
}

interface Exception {
  message: string;
  stack?: { methodName: string; lineNumber: number }[];
}

/**
 * Puts the message first, then up to 12 calls on indented lines, such as `render:7`.
 */
function describe({ message, stack = [] }: Exception): string {
  const calls = stack.slice(0, 12).map(({ methodName, lineNumber }) => `${methodName}:${lineNumber}`);
  return [message, ...calls].join('\n  ');
}

/** The native modules of React Native and of packages that use its module system, by name. */
export function nativeModules({ platform, engine, address, storage, dom, emit, onError }: Options) {
  // Each call makes a new copy. Copying as JSON drops undefined values, so `scriptURL` is absent
  // if there is no address.
  const constants = (values: object) => ({ getConstants: () => engine.copy(values) });

  const known: Record<string, object> = {
    DeviceInfo: constants({
      Dimensions:
        platform === 'ios'
          ? { window: WINDOW, screen: WINDOW }
          : { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS },
    }),
    ExceptionsManager: { reportException: (exception: Exception) => onError(describe(exception)) },
    NativeDOMCxx: dom,
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    PlatformConstants: constants({ Version: 35, reactNativeVersion: { major, minor } }),
    ReanimatedModule: { installTurboModule: () => true },
    RNCAsyncStorage: asyncStorage(storage),
    RNCSafeAreaContext: constants({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
        insets: { top: 47, bottom: 34, left: 0, right: 0 },
      },
    }),
    SettingsManager: constants({ settings: {} }),
    SourceCode: constants({ scriptURL: address }),
    WebSocketModule: webSockets(emit),
  };

  // The outer stub keeps what it creates, so a name gives the same module each time. Names in
  // `known` win over `MISSING`, and their own `getConstants` replaces the empty default. Any other
  // name gets null if it matches `MISSING`, and otherwise a module whose functions do nothing.
  return stub<Record<string, object | null>>({}, (name) =>
    name in known || !MISSING.test(name) ? stub({ ...constants({}), ...known[name] }) : null,
  );
}
