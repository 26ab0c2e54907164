/** How long an answer may take, to its last word. Without a limit a dead connection would never end on Android. */
const ANSWER_LIMIT = 60_000;

type Fetch = typeof fetch;
type OpenSocket = (url: string) => WebSocket;

const fetchInTime: Fetch = (input, init) => {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const caller = init?.signal;
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  // Runs on when the answer begins, as its body may stall. To abort what has been read does no harm.
  setTimeout(abort, ANSWER_LIMIT);
  return fetch(input, { ...init, signal: controller.signal });
};

/** The only way to the network: requests, queries, uploads, translations and live events go through it. */
export const transport: { fetch: Fetch; openSocket: OpenSocket; openStream: Fetch } = {
  fetch: fetchInTime,
  openSocket: (url) => new WebSocket(url),
  /** An answer that goes on until the caller aborts it. */
  openStream: (input, init) => fetch(input, init),
};

/** Lets tests talk to a service in their own process. */
export function setTransport(fetch: Fetch, openSocket: OpenSocket = transport.openSocket): void {
  transport.fetch = fetch;
  transport.openSocket = openSocket;
}
