import { setTransport, transport } from '@/platform/http';

/**
 * Lets the service take the next call whose address holds this text, and its answer come only when what this gives is
 * called.
 */
export const holdNextAnswer = (address = ''): (() => void) => holdNext(address, 'answer');

/** The same, but the service doesn't hear of the call before. */
export const holdNextCall = (address: string): (() => void) => holdNext(address, 'call');

function holdNext(address: string, what: 'call' | 'answer'): () => void {
  const { fetch } = transport;
  let release: () => void = () => undefined;
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  setTransport(async (input, init) => {
    if (!String(input).includes(address)) return fetch(input, init);
    setTransport(fetch);
    if (what === 'call') await released;
    const answer = await fetch(input, init);
    await released;
    return answer;
  });
  return release;
}
