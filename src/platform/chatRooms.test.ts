/*
 * Feeds frames to `listenToRoom` through a fake socket, to check that only arrays reach
 * `onMessages`.
 */
import { listenToRoom } from './chatRooms';
import { setTransport, transport } from './http';

test('an error is logged if the service sends anything but a list of messages', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const socket = { close: () => undefined } as WebSocket;
  setTransport(transport.fetch, () => socket);
  const onMessages = jest.fn();
  const leave = listenToRoom({ path: 'messages/1/trading', jwt: 'one', onMessages });
  const send = (frame: object) => socket.onmessage?.({ data: JSON.stringify(frame) } as MessageEvent);
  send([{ text: 'Hello!' }]);
  expect(logged).not.toHaveBeenCalled();
  // An object with entries isn't an array, so it's logged and `onMessages` stays at the one call
  // from before.
  send({ a: { text: 'Hello!' } });
  expect(logged).toHaveBeenCalledTimes(1);
  expect(onMessages).toHaveBeenCalledTimes(1);
  leave();
});
