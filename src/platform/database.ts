import { onForeground } from './foreground';
import { transport } from './http';
import { logError } from './log';
import type { SocketStatus } from './serviceSocket';
import { SECOND } from './time';
import { withoutNulls } from './withoutNulls';

interface Options {
  /** Of a list in a real-time database, ending in '.json'. */
  url: string;
  /** Only so many of the latest entries; all by default. */
  last?: number;
  /** Gets the whole list, oldest first: at once, and after every change. */
  onEntries: (entries: unknown[]) => void;
  onStatus?: (status: SocketStatus) => void;
}

/** The database gives a sign of life every 30 seconds. */
const LONGEST_SILENCE = 75 * SECOND;
const LONGEST_PAUSE = 30 * SECOND;

interface Change {
  /** '/' for the whole list, '/<key>' for one entry. */
  path: string;
  data: Record<string, unknown> | null;
}

/** Listens to a list in the database, over its own stream of events, until the operation that it gives is called. */
export function watchDatabase({ url, last, onEntries, onStatus }: Options): () => void {
  const query = `?orderBy="$key"${last ? `&limitToLast=${last}` : ''}`;
  let connection = new AbortController();
  let pause: ReturnType<typeof setTimeout> | undefined;
  let lastSign = 0;
  let failures = 0;
  let isEnded = false;

  async function listen() {
    connection = new AbortController();
    const { signal } = connection;
    let silence: ReturnType<typeof setTimeout> | undefined;
    const waitForSign = () => {
      lastSign = Date.now();
      clearTimeout(silence);
      silence = setTimeout(() => connection.abort(), LONGEST_SILENCE);
    };
    try {
      waitForSign();
      const entries = new Map<string, unknown>();
      const headers = { Accept: 'text/event-stream' };
      const response = await transport.openStream(url + query, { headers, signal });
      if (!response.ok || !response.body) throw new Error(`The database answers ${response.status}`);
      await readEvents(response.body, (event, data) => {
        waitForSign();
        if (event !== 'put' && event !== 'patch') return;
        failures = 0;
        onStatus?.('connected');
        change(entries, event, JSON.parse(data));
        onEntries([...entries].sort(byKey).map(([, entry]) => entry));
      });
    } catch (error) {
      if (!isEnded) logError('The chat is not connected', error);
    }
    clearTimeout(silence);
    if (isEnded) return;
    onStatus?.('disconnected');
    pause = setTimeout(listen, Math.min(SECOND * 2 ** failures, LONGEST_PAUSE));
    failures += 1;
  }
  void listen();
  // While a phone sleeps, its timers stand still.
  const stopWaking = onForeground(() => {
    if (Date.now() - lastSign >= LONGEST_SILENCE) connection.abort();
  });

  return () => {
    isEnded = true;
    stopWaking();
    clearTimeout(pause);
    connection.abort();
  };
}

/** The database's own order: numbers by their size, other keys by their letters. */
const byKey = ([one]: [string, unknown], [other]: [string, unknown]) =>
  Number(one) - Number(other) || (one < other ? -1 : 1);

function change(entries: Map<string, unknown>, event: 'put' | 'patch', { path, data }: Change) {
  const isWhole = path === '/';
  if (isWhole && event === 'put') entries.clear();
  const changed = isWhole ? Object.entries(data ?? {}) : [[path.slice(1), data] as const];
  for (const [key, entry] of changed) {
    if (entry === null) entries.delete(key);
    else entries.set(key, withoutNulls(entry));
  }
}

/** Events are lines of "event: name" and "data: text", with an empty line behind each. */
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
