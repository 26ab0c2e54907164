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

export interface SocketListener {
  onMessage(text: string): void;
  onClose?(): void;
}

/**
 * Called with the first message on a connection, which holds the user's session token. Returns a function to call when
 * the connection closes. To reject the connection, call `refuse`.
 */
type SocketHandler = (call: { user: Account; hello: Input; send: (value: unknown) => void }) => () => void;

/**
 * Heartbeat interval, in milliseconds. Heartbeats are ordinary messages: apps can't see the pings of the WebSocket
 * protocol.
 */
const PING_INTERVAL = 25_000;

export type Sockets = ReturnType<typeof createSockets>;

/**
 * Live connections, by path, such as 'live'. They don't use the network: `server.ts` links them to WebSockets, and
 * tests call `connect` directly.
 */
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
            pings = setInterval(() => send({ type: 'ping' }), PING_INTERVAL);
            // Don't keep the process running for this timer.
            pings.unref();
          } catch {
            // The message was malformed, its token wasn't valid, or the handler refused.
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
