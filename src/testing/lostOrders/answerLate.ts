import { setTransport, transport } from '@/platform/http';

/**
 * Plays a gateway that gives up waiting for the next order at this path, while the service is still at it. The order
 * is carried out once `arrive` is called.
 */
export function answerLate(path: string) {
  const send = transport.fetch;
  let arrive = async (): Promise<unknown> => {
    throw new Error('Nothing was ordered');
  };
  setTransport(async (input, init) => {
    if (!String(input).includes(path) || (init?.method ?? 'GET') === 'GET') return send(input, init);
    setTransport(send);
    arrive = () => send(input, init);
    return new Response('<html>Gateway timeout</html>', { status: 504 });
  });
  return { arrive: () => arrive() };
}
