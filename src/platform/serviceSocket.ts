import { API_BASE_URL } from './config';
import { onForeground } from './foreground';
import { transport } from './http';
import { logError } from './log';
import { onConnectionChange } from './network';
import { storage } from './storage';
import { MINUTE } from './time';
import { withoutNulls } from './withoutNulls';

export type SocketStatus = 'connected' | 'reconnecting' | 'disconnected';

interface Options {
  /** Path below `API_BASE_URL`. */
  path: string;
  /** Session token for the first connection. Later ones use the stored token, which may have been renewed. */
  jwt: string;
  /** Fields to send along with the token when the connection opens. */
  request?: Record<string, unknown>;
  /** Called with each message from the service except heartbeats, parsed from JSON. */
  onFrame: (frame: unknown) => void;
  onStatus?: (status: SocketStatus) => void;
}

const FIRST_RETRY_DELAY = 1000;
const MAX_RETRY_DELAY = 15_000;
/** If the service accepts connections but soon closes them, retry less often: the app refetches a lot each time. */
const MAX_RETRY_DELAY_IF_CLOSED = 5 * MINUTE;
/** After a connection that lasted this long, retries start with the shortest delay again. */
const STABLE_AFTER = 10_000;

/** The service sends a heartbeat every 25 seconds. After two missing ones, the connection counts as dead. */
const HEARTBEAT_TIMEOUT = 60_000;

const isPing = (frame: unknown) =>
  typeof frame === 'object' && frame !== null && 'type' in frame && frame.type === 'ping';

/** Connects to the service, and reconnects after the connection was lost. Returns a function that ends it. */
export function keepConnected({ path, jwt, request, onFrame, onStatus }: Options): () => void {
  /** The current connection. Events of earlier ones are ignored. */
  let socket: WebSocket | undefined;
  let connectedAt: number | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let timeout: ReturnType<typeof setTimeout> | undefined;
  let lastDataAt = 0;
  let failures = 0;
  /** Whether the service sends heartbeats. Otherwise, a quiet connection doesn't count as dead. */
  let hasHeartbeats = false;
  let wasOffline = false;
  let isEnded = false;

  function open(token: string) {
    const opened = transport.openSocket(`${API_BASE_URL.replace(/^http/i, 'ws')}${path}`);
    socket = opened;
    restartTimeout();
    opened.onopen = () => {
      if (socket !== opened) return;
      connectedAt = Date.now();
      opened.send(JSON.stringify({ jwt: token, ...request }));
      onStatus?.('connected');
    };
    opened.onmessage = ({ data }) => {
      if (socket !== opened) return;
      const frame = parse(data);
      hasHeartbeats ||= isPing(frame);
      restartTimeout();
      if (frame !== undefined && !isPing(frame)) onFrame(frame);
    };
    opened.onclose = () => {
      if (socket !== opened) return;
      const longest = connectedAt === undefined ? MAX_RETRY_DELAY : MAX_RETRY_DELAY_IF_CLOSED;
      disconnect();
      const delay = Math.min(FIRST_RETRY_DELAY * 2 ** failures, longest);
      // Randomize half of the delay, so that not all phones reconnect at the same moment after an outage.
      retry = setTimeout(reconnect, delay * (0.5 + Math.random() / 2));
      // Once the delay is at its longest, stop counting failures. Otherwise, if the first connection after a long
      // outage breaks soon, the next try would come only minutes later.
      if (delay < longest) failures += 1;
    };
  }

  function restartTimeout() {
    lastDataAt = Date.now();
    clearTimeout(timeout);
    if (hasHeartbeats) timeout = setTimeout(reconnect, HEARTBEAT_TIMEOUT);
  }

  /** Gives up the current connection without waiting for `onclose`: a dead connection may never report it. */
  function disconnect() {
    clearTimeout(retry);
    clearTimeout(timeout);
    retry = undefined;
    const previous = socket;
    socket = undefined;
    previous?.close();
    if (connectedAt === undefined) return;
    failures = Date.now() - connectedAt >= STABLE_AFTER ? 0 : failures + 1;
    connectedAt = undefined;
    if (!isEnded) onStatus?.('disconnected');
  }

  async function reconnect() {
    disconnect();
    const token = await storage.getItem('new:jwt:token');
    // Without a token, the user has signed out. The next sign-in opens a new connection.
    if (isEnded || socket || !token) return;
    onStatus?.('reconnecting');
    open(token);
  }

  open(jwt);
  const stopWatching = onConnectionChange((isOnline) => {
    // Back online: don't wait for the next retry, and replace the connection from before, which may be dead.
    if (isOnline && (wasOffline || retry !== undefined)) reconnect();
    wasOffline = !isOnline;
  });
  // Timers don't run while the phone is asleep, so check the connection when the app returns.
  const stopListening = onForeground(() => {
    const isDead = hasHeartbeats && Date.now() - lastDataAt >= HEARTBEAT_TIMEOUT;
    if (isDead || retry !== undefined) reconnect();
  });

  return () => {
    isEnded = true;
    stopWatching();
    stopListening();
    disconnect();
  };
}

function parse(data: unknown): unknown {
  try {
    return withoutNulls(JSON.parse(String(data)));
  } catch {
    logError('A frame of the service is no JSON', data);
    return undefined;
  }
}
