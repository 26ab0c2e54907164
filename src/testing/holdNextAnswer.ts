import { setTransport, transport } from '@/platform/http';

/**
 * Holds back the response to the next request whose URL contains this text, until the returned function is called. The
 * service processes the request immediately.
 */
export const holdNextAnswer = (url = ''): (() => void) => holdNext(url, 'response');

/**
 * Like `holdNextAnswer`, but holds back the request: the service processes it only after the returned function is
 * called.
 */
export const holdNextCall = (url: string): (() => void) => holdNext(url, 'request');

function holdNext(url: string, what: 'request' | 'response'): () => void {
  const { fetch } = transport;
  let release: () => void = () => undefined;
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  setTransport(async (input, init) => {
    if (!String(input).includes(url)) return fetch(input, init);
    setTransport(fetch);
    if (what === 'request') await released;
    const response = await fetch(input, init);
    await released;
    return response;
  });
  return release;
}
