import { listenToRoom } from './chatRooms';
import { setTransport, transport } from './http';

test('a room that comes as anything but a list of messages is noted', () => {
  const noted = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const socket = { close: () => undefined } as WebSocket;
  setTransport(transport.fetch, () => socket);
  const onMessages = jest.fn();
  const leave = listenToRoom({ path: 'messages/1/trading', jwt: 'one', onMessages });
  const tell = (frame: object) => socket.onmessage?.({ data: JSON.stringify(frame) } as MessageEvent);
  tell([{ text: 'Hello!' }]);
  expect(noted).not.toHaveBeenCalled();
  tell({ a: { text: 'Hello!' } });
  expect(noted).toHaveBeenCalledTimes(1);
  expect(onMessages).toHaveBeenCalledTimes(1);
  leave();
});
