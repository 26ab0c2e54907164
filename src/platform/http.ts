/** Time limit for a complete response. Without it, Android would wait forever on a dead connection. */
export const RESPONSE_TIMEOUT = 60_000;

const REPEAT_TIMEOUT = 8000;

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

/** The app's requests and sockets go through this object, so that tests can replace them. */
export const transport: { fetch: Fetch; openSocket: OpenSocket; openStream: Fetch } = {
  fetch: fetchWithTimeout,
  openSocket: (url) => new WebSocket(url),
  /** For a response that continues until the caller aborts it. It has no time limit. */
  openStream: (input, init) => fetch(input, init),
};

export function setTransport(fetch: Fetch, openSocket: OpenSocket = transport.openSocket): void {
  transport.fetch = fetch;
  transport.openSocket = openSocket;
}

/** Whether the service is down or overloaded. Such a response is not a refusal: a retry may succeed. */
export const isUnavailable = (status: number) => status === 429 || status >= 500;

/**
 * Like `transport.fetch`, but if there is no response after 8 seconds, sends the request once more and returns the
 * first response. On a connection that died while the phone slept, the first request would hang until its time limit.
 * Use this only for requests that can safely be processed twice.
 *
 * The service may be overloaded, or refuse the second request as one too many. So before such a response counts, the
 * other request gets 8 more seconds.
 */
export const fetchWithRepeat = (url: string, init?: Omit<RequestInit, 'signal'>): Promise<Response> =>
  new Promise((resolve, reject) => {
    const running = new Set<AbortController>();
    const send = async (options?: RequestInit) => {
      const request = new AbortController();
      running.add(request);
      try {
        const response = await transport.fetch(url, { ...init, ...options, signal: request.signal });
        running.delete(request);
        if (running.size > 0 && isUnavailable(response.status))
          await new Promise((wait) => setTimeout(wait, REPEAT_TIMEOUT));
        for (const other of running) other.abort();
        resolve(response);
      } catch (error) {
        running.delete(request);
        // The other request may still succeed.
        if (running.size > 0) return;
        reject(error);
      }
      clearTimeout(repeat);
    };
    // Without `no-store`, Chrome would hold back the second request, in case it can reuse the first one's response.
    const repeat = setTimeout(() => send({ cache: 'no-store' }), REPEAT_TIMEOUT);
    send();
  });
