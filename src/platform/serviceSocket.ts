import { API_BASE_URL } from './config';
import { transport } from './http';
import { logError } from './log';
import { onConnectionChange } from './network';
import { storage } from './storage';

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
/** A connection that held this long was sound: the next pause is a short one again. */
const STEADY = 10_000;

/** Half of it by chance, so that not all phones come back at once after the service was away. */
const pauseAfter = (failures: number) =>
  Math.min(FIRST_PAUSE * 2 ** failures, LONGEST_PAUSE) * (0.5 + Math.random() / 2);

/** Keeps a connection to the service open until the operation that it gives is called. */
export function keepConnected({ path, jwt, request, onFrame, onStatus }: Options): () => void {
  let socket: WebSocket | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;
  let isEnded = false;

  function open(token: string) {
    const opened = transport.openSocket(`${API_BASE_URL.replace(/^http/i, 'ws')}${path}`);
    socket = opened;
    let connectedAt: number | undefined;
    opened.onopen = () => {
      connectedAt = Date.now();
      opened.send(JSON.stringify({ jwt: token, ...request }));
      onStatus?.('connected');
    };
    opened.onmessage = ({ data }) => {
      const frame = parse(data);
      if (frame !== undefined && !isEnded) onFrame(frame);
    };
    opened.onclose = () => {
      if (isEnded) return;
      if (connectedAt !== undefined) {
        onStatus?.('disconnected');
        if (Date.now() - connectedAt >= STEADY) failures = 0;
      }
      retry = setTimeout(reopen, pauseAfter(failures));
      failures += 1;
    };
  }

  async function reopen() {
    clearTimeout(retry);
    retry = undefined;
    const token = await storage.getItem('new:jwt:token');
    // Signed out meanwhile: the next sign-in connects anew.
    if (isEnded || !token) return;
    onStatus?.('reconnecting');
    open(token);
  }

  open(jwt);
  // With the network back there is nothing left to wait for.
  const stopWatching = onConnectionChange((isOnline) => {
    if (isOnline && retry !== undefined) reopen();
  });

  return () => {
    isEnded = true;
    stopWatching();
    clearTimeout(retry);
    socket?.close();
  };
}

function parse(data: unknown): unknown {
  try {
    return JSON.parse(String(data));
  } catch {
    logError('A frame of the service is no JSON', data);
    return undefined;
  }
}
