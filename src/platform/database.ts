import { onForeground } from './foreground';
import { transport } from './http';
import { logError } from './log';
import type { SocketStatus } from './serviceSocket';
import { SECOND } from './time';
import { withoutNulls } from './withoutNulls';

interface Options {
  /** URL of a list in the real-time database, ending in '.json'. */
  url: string;
  /** Limits the list to this many of the latest entries. */
  last?: number;
  /** Called with the whole list, oldest first: once after connecting, and again after every change. */
  onEntries: (entries: unknown[]) => void;
  onStatus?: (status: SocketStatus) => void;
}

/** The database sends a heartbeat every 30 seconds. After two missing ones, the connection counts as dead. */
const HEARTBEAT_TIMEOUT = 75 * SECOND;
const MAX_RETRY_DELAY = 30 * SECOND;

interface Change {
  /** '/' for the whole list, '/<key>' for one entry. */
  path: string;
  data: Record<string, unknown> | null;
}

/** Listens to a list in the database through its event stream. Returns a function that stops it. */
export function watchDatabase({ url, last, onEntries, onStatus }: Options): () => void {
  const query = `?orderBy="$key"${last ? `&limitToLast=${last}` : ''}`;
  let connection = new AbortController();
  let retry: ReturnType<typeof setTimeout> | undefined;
  let lastDataAt = 0;
  let failures = 0;
  let isEnded = false;

  async function listen() {
    connection = new AbortController();
    const { signal } = connection;
    let timeout: ReturnType<typeof setTimeout> | undefined;
    const restartTimeout = () => {
      lastDataAt = Date.now();
      clearTimeout(timeout);
      timeout = setTimeout(() => connection.abort(), HEARTBEAT_TIMEOUT);
    };
    try {
      restartTimeout();
      const entries = new Map<string, unknown>();
      const headers = { Accept: 'text/event-stream' };
      const response = await transport.openStream(url + query, { headers, signal });
      if (!response.ok || !response.body) throw new Error(`The database answers ${response.status}`);
      await readEvents(response.body, (event, data) => {
        restartTimeout();
        if (event !== 'put' && event !== 'patch') return;
        failures = 0;
        onStatus?.('connected');
        applyChange(entries, event, JSON.parse(data));
        onEntries([...entries].sort(byKey).map(([, entry]) => entry));
      });
    } catch (error) {
      if (!isEnded) logError('The chat is not connected', error);
    }
    clearTimeout(timeout);
    if (isEnded) return;
    onStatus?.('disconnected');
    retry = setTimeout(listen, Math.min(SECOND * 2 ** failures, MAX_RETRY_DELAY));
    failures += 1;
  }
  void listen();
  // Timers don't run while the phone is asleep, so check the connection when the app returns.
  const stopWatching = onForeground(() => {
    if (Date.now() - lastDataAt >= HEARTBEAT_TIMEOUT) connection.abort();
  });

  return () => {
    isEnded = true;
    stopWatching();
    clearTimeout(retry);
    connection.abort();
  };
}

/** The database's own order: numeric keys by value, others alphabetically. */
const byKey = ([one]: [string, unknown], [other]: [string, unknown]) =>
  Number(one) - Number(other) || (one < other ? -1 : 1);

function applyChange(entries: Map<string, unknown>, event: 'put' | 'patch', { path, data }: Change) {
  const isWhole = path === '/';
  if (isWhole && event === 'put') entries.clear();
  const changed = isWhole ? Object.entries(data ?? {}) : [[path.slice(1), data] as const];
  for (const [key, entry] of changed) {
    if (entry === null) entries.delete(key);
    else entries.set(key, withoutNulls(entry));
  }
}

/** An event has the lines "event: name" and "data: text", and ends with an empty line. */
async function readEvents(
  body: ReadableStream<Uint8Array>,
  onEvent: (event: string, data: string) => void,
): Promise<void> {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return;
    text += decoder.decode(value, { stream: true });
    const blocks = text.split('\n\n');
    text = blocks.pop() ?? '';
    for (const block of blocks) {
      const field = (name: string) => new RegExp(`^${name}: ?(.*)$`, 'm').exec(block)?.[1] ?? '';
      onEvent(field('event'), field('data'));
    }
  }
}
