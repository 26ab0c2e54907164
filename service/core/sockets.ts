import type { Account } from '../world/users';
import type { World } from '../world/World';
import { sessionUser } from './api';
import { Input } from './Input';
import type { Tokens } from './tokens';

/** The app's end of a connection. */
export interface ClientSocket {
  send(text: string): void;
  close(): void;
}

/** Gets what the service sends. */
export interface SocketListener {
  onMessage(text: string): void;
  onClose?(): void;
}

/**
 * Called when a user has opened the connection with a first message. Returns what to do when it ends, or
 * refuses, which closes it.
 */
type SocketHandler = (call: {
  user: Account;
  /** The app's first message. */
  hello: Input;
  /** Sends a value as JSON. */
  send: (value: unknown) => void;
}) => () => void;

/** Apps don't see the protocol's own signs of life, so each open connection gets one that they do. */
const PING_PAUSE = 25_000;

export type Sockets = ReturnType<typeof createSockets>;

/** Connections by path, 'live'. They know nothing of the network: the server and tests join them. */
export function createSockets(world: World, tokens: Tokens) {
  const handlers = new Map<string, SocketHandler>();
  const openSockets = new Set<ClientSocket>();

  function open(handler: SocketHandler, text: string, send: (value: unknown) => void) {
    const hello = new Input(JSON.parse(text));
    const user = sessionUser(world, tokens, hello.text('jwt'));
    return handler({ user, hello, send });
  }

  return {
    on: (path: string, handler: SocketHandler) => void handlers.set(path, handler),

    connect(path: string, listener: SocketListener): ClientSocket {
      const handler = handlers.get(path);
      let end: (() => void) | undefined;
      let pings: NodeJS.Timeout | undefined;
      let isClosed = false;

      function close() {
        if (isClosed) return;
        isClosed = true;
        openSockets.delete(socket);
        clearInterval(pings);
        end?.();
        listener.onClose?.();
      }
      const send = (value: unknown) => {
        if (!isClosed) listener.onMessage(JSON.stringify(value));
      };

      const socket: ClientSocket = {
        send(text) {
          if (isClosed || end || !handler) return;
          try {
            end = open(handler, text, send);
            pings = setInterval(() => send({ type: 'ping' }), PING_PAUSE);
            // Alone they keep no process running.
            pings.unref();
          } catch {
            // A broken first message or a token that isn't valid.
            close();
          }
        },
        close,
      };
      openSockets.add(socket);
      if (!handler) close();
      return socket;
    },

    closeAll() {
      for (const socket of openSockets) socket.close();
    },
  };
}
