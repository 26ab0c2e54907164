import type { Service } from '@service/createService';

/** Replaces the `WebSocket` constructor: connects the app to a service in the same process. */
export const openSocketTo = (service: Service) => (url: string) => {
  const socket: Pick<WebSocket, 'onopen' | 'onmessage' | 'onclose' | 'send' | 'close'> = {
    onopen: null,
    onmessage: null,
    onclose: null,
    send: (text) => client.send(String(text)),
    close: () => client.close(),
  };
  // The app uses only these members of a socket.
  const opened = socket as WebSocket;
  const client = service.connect(url.replace(/^.*\//, ''), {
    onMessage: (data) => opened.onmessage?.({ data } as MessageEvent),
    onClose: () => opened.onclose?.({} as CloseEvent),
  });
  setTimeout(() => opened.onopen?.({} as Event), 0);
  return opened;
};
