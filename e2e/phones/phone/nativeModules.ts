import WebSocket from 'ws';
import { dependencies } from '../../../package.json';
import type { Engine } from './Engine';
import type { Platform } from './Phone';
import { quiet } from './quiet';

type Done = (error: null, result?: unknown) => void;

interface Surroundings {
  platform: Platform;
  engine: Engine;
  address?: string;
  /** What the app keeps from one run to the next. */
  storage: Map<string, string>;
  dom: object;
  /** Tells the app what has happened outside it. */
  tell: (event: string, news: object) => void;
  complain: (text: string) => void;
}

const DENSITY = 3;
const WINDOW = { width: 390, height: 844, scale: DENSITY, fontScale: 1 };
const PIXELS = { ...WINDOW, width: WINDOW.width * DENSITY, height: WINDOW.height * DENSITY };
const [major, minor] = dependencies['react-native'].split('.').map(Number);

/** The app looks for these as well, and does without them. */
const ABSENT = /^(Expo|EX|PlatformLocalStorage|RNC_)/;

const plainStorage = (storage: Map<string, string>) => ({
  multiGet(keys: string[], done: Done) {
    const entries = keys.map((key) => [key, storage.get(key) ?? null]);
    done(null, entries);
  },
  multiSet(entries: [string, string][], done: Done) {
    for (const [key, value] of entries) storage.set(key, value);
    done(null);
  },
  multiRemove(keys: string[], done: Done) {
    for (const key of keys) storage.delete(key);
    done(null);
  },
  clear(done: Done) {
    storage.clear();
    done(null);
  },
});

function webSockets(tell: Surroundings['tell']) {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const socket = new WebSocket(url);
      sockets.set(id, socket);
      socket.on('open', () => tell('websocketOpen', { id }));
      socket.on('message', (data) => tell('websocketMessage', { id, type: 'text', data: String(data) }));
      socket.on('close', (code) => tell('websocketClosed', { id, code }));
      socket.on('error', ({ message }) => tell('websocketFailed', { id, message }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };
}

interface Exception {
  message: string;
  stack?: { methodName: string; lineNumber: number }[];
}

function describe({ message, stack = [] }: Exception): string {
  const calls = stack.slice(0, 12).map(({ methodName, lineNumber }) => `${methodName}:${lineNumber}`);
  return [message, ...calls].join('\n  ');
}

/** React Native's modules in the phone, and those of packages that are written like them, by name. */
export function nativeModules({ platform, engine, address, storage, dom, tell, complain }: Surroundings) {
  const constants = (values: object) => ({ getConstants: () => engine.give(values) });

  const known: Record<string, object> = {
    DeviceInfo: constants({
      Dimensions:
        platform === 'ios'
          ? { window: WINDOW, screen: WINDOW }
          : { windowPhysicalPixels: PIXELS, screenPhysicalPixels: PIXELS },
    }),
    ExceptionsManager: { reportException: (exception: Exception) => complain(describe(exception)) },
    NativeDOMCxx: dom,
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    PlatformConstants: constants({ Version: 35, reactNativeVersion: { major, minor } }),
    ReanimatedModule: { installTurboModule: () => true },
    RNCAsyncStorage: plainStorage(storage),
    RNCSafeAreaContext: constants({
      initialWindowMetrics: {
        frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
        insets: { top: 47, bottom: 34, left: 0, right: 0 },
      },
    }),
    SettingsManager: constants({ settings: {} }),
    SourceCode: constants({ scriptURL: address }),
    WebSocketModule: webSockets(tell),
  };

  return quiet<Record<string, object | null>>({}, (name) =>
    name in known || !ABSENT.test(name) ? quiet({ ...constants({}), ...known[name] }) : null,
  );
}
