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
  /** Under the API's base address. */
  path: string;
  /** The session's token. Later connections take the stored one, which may have been renewed. */
  jwt: string;
  /** Sent first, beside the token. */
  request?: Record<string, unknown>;
  /** Each frame from the service, parsed. */
  onFrame: (frame: unknown) => void;
  onStatus?: (status: SocketStatus) => void;
}

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 15_000;
/** For a service that takes connections and closes them at once: the app reads much anew after each. */
const LONGEST_PAUSE_IF_CLOSED = 5 * MINUTE;
/** A connection that held this long was sound: the next pause is a short one again. */
const STEADY = 10_000;

/** The service gives a sign of life every 25 seconds: by then two have failed to come. */
const LONGEST_SILENCE = 60_000;

const isPing = (frame: unknown) =>
  typeof frame === 'object' && frame !== null && 'type' in frame && frame.type === 'ping';

/** Keeps a connection to the service open until the operation that it gives is called. */
export function keepConnected({ path, jwt, request, onFrame, onStatus }: Options): () => void {
  /** The present connection. What an earlier one still says or does no longer counts. */
  let socket: WebSocket | undefined;
  let connectedAt: number | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let silence: ReturnType<typeof setTimeout> | undefined;
  let lastSign = 0;
  let failures = 0;
  /** Of a service that gives no signs of life, silence means nothing. */
  let givesSigns = false;
  let wasOffline = false;
  let isEnded = false;

  function open(token: string) {
    const opened = transport.openSocket(`${API_BASE_URL.replace(/^http/i, 'ws')}${path}`);
    socket = opened;
    waitForSign();
    opened.onopen = () => {
      if (socket !== opened) return;
      connectedAt = Date.now();
      opened.send(JSON.stringify({ jwt: token, ...request }));
      onStatus?.('connected');
    };
    opened.onmessage = ({ data }) => {
      if (socket !== opened) return;
      const frame = parse(data);
      givesSigns ||= isPing(frame);
      waitForSign();
      if (frame !== undefined && !isPing(frame)) onFrame(frame);
    };
    opened.onclose = () => {
      if (socket !== opened) return;
      const longest = connectedAt === undefined ? LONGEST_PAUSE : LONGEST_PAUSE_IF_CLOSED;
      leave();
      const pause = Math.min(FIRST_PAUSE * 2 ** failures, longest);
      // Half of it by chance, so that not all phones come back at once after the service was away.
      retry = setTimeout(reopen, pause * (0.5 + Math.random() / 2));
      // A long outage isn't held against the first connections after it.
      if (pause < longest) failures += 1;
    };
  }

  function waitForSign() {
    lastSign = Date.now();
    clearTimeout(silence);
    if (givesSigns) silence = setTimeout(reopen, LONGEST_SILENCE);
  }

  /** Turns away from the present connection, which may be dead and never tell that it has closed. */
  function leave() {
    clearTimeout(retry);
    clearTimeout(silence);
    retry = undefined;
    const left = socket;
    socket = undefined;
    left?.close();
    if (connectedAt === undefined) return;
    failures = Date.now() - connectedAt >= STEADY ? 0 : failures + 1;
    connectedAt = undefined;
    if (!isEnded) onStatus?.('disconnected');
  }

  async function reopen() {
    leave();
    const token = await storage.getItem('new:jwt:token');
    // Signed out meanwhile: the next sign-in connects anew.
    if (isEnded || socket || !token) return;
    onStatus?.('reconnecting');
    open(token);
  }

  open(jwt);
  const stopWatching = onConnectionChange((isOnline) => {
    // With the network back there is nothing left to wait for, and what was connected before is dead.
    if (isOnline && (wasOffline || retry !== undefined)) reopen();
    wasOffline = !isOnline;
  });
  // While a phone sleeps, its timers stand still.
  const stopWaking = onForeground(() => {
    const isSilent = givesSigns && Date.now() - lastSign >= LONGEST_SILENCE;
    if (isSilent || retry !== undefined) reopen();
  });

  return () => {
    isEnded = true;
    stopWatching();
    stopWaking();
    leave();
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
