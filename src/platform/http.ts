/** Time limit for a complete response. Without it, Android would wait forever on a dead connection. */
export const RESPONSE_TIMEOUT = 60_000;

type Fetch = typeof fetch;
type OpenSocket = (url: string) => WebSocket;

const fetchWithTimeout: Fetch = (input, init) => {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const caller = init?.signal;
  if (caller?.aborted) abort();
  caller?.addEventListener('abort', abort);
  // Keep the timer when the response starts, because its body may stall. Aborting a finished request does nothing.
  setTimeout(abort, RESPONSE_TIMEOUT);
  return fetch(input, { ...init, signal: controller.signal });
};

/** All network access goes through this object, so that tests can replace it. */
export const transport: { fetch: Fetch; openSocket: OpenSocket; openStream: Fetch } = {
  fetch: fetchWithTimeout,
  openSocket: (url) => new WebSocket(url),
  /** For a response that continues until the caller aborts it. It has no time limit. */
  openStream: (input, init) => fetch(input, init),
};

/** Lets tests connect the app to a service in the same process. */
export function setTransport(fetch: Fetch, openSocket: OpenSocket = transport.openSocket): void {
  transport.fetch = fetch;
  transport.openSocket = openSocket;
}
