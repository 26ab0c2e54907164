/*
 * Tests chat through the same requests and socket connection that the app uses, and looks into the
 * world's rooms and trades to check the results. The tests cover what a listener receives, who may
 * enter the chat of a trade, and the automatic replies of the second user. Each test creates its
 * own service, so messages and trades don't carry over.
 */
import type { ChatMessage, Trade } from '@service/records';
import { createService } from '../createService';
import { signIn } from '../testClient';
import { DEMO, RIVAL, STAFF } from '../world/seedUsers';
import { MINUTE } from '../world/time';
import { chatRooms, tradeRoom } from './chat';
import { tradeBook } from './trades/book';

/**
 * The author given here is wrong on purpose: the service must replace it with the user who is
 * signed in.
 */
const say = (text: string, section: string, sectionId: string | null, category: string | null) => ({
  message: { _id: text, text, createdAt: '5', user: { id: 1, username: 'somebody else' } },
  section,
  sectionId,
  category,
});

/**
 * Connects to a chat room. Returns a list that grows with each update: the texts of the messages, or `undefined` once
 * the connection is closed.
 */
function listen(
  service: ReturnType<typeof createService>,
  jwt: string | undefined,
  path: string,
  last?: number,
) {
  // Updates are kept as separate lists rather than joined, so that tests can check what each one
  // contained.
  const received: (string[] | undefined)[] = [];
  const socket = service.connect('rooms', {
    onMessage: (text) => {
      const messages: ChatMessage[] | object = JSON.parse(text);
      // Skip heartbeats.
      if (Array.isArray(messages)) received.push(messages.map((message) => message.text));
    },
    onClose: () => received.push(undefined),
  });
  // The room and the user are named in this first message, not when the socket is opened.
  socket.send(JSON.stringify({ jwt, path, last }));
  return received;
}

test('a room sends its latest messages, each with the name of its author', async () => {
  const service = createService();
  const demo = await signIn(service);
  const received = listen(service, demo.jwt, 'messages/2/pvp', 2);
  for (const text of ['one', 'two', 'three']) {
    expect(await demo.post('firebase/message', say(text, '2', 'pvp', '2'))).toMatchObject({ success: true });
  }
  // The first list is empty because the room has no messages when the connection starts. With
  // `last` at 2, the third message pushes 'one' out of the update, though the room still keeps it,
  // as the next check shows.
  expect(received).toEqual([[], ['one'], ['one', 'two'], ['two', 'three']]);
  expect(chatRooms(service.world).messages('messages/2/pvp')[0]?.user.username).toBe(DEMO.username);
  // A text of spaces is empty once trimmed, so it is refused.
  expect(await demo.post('firebase/message', say(' ', '1', 'pvp', '1'))).toMatchObject({ success: false });
});

test('only the two users of a trade can read and write in its chat', async () => {
  const service = createService();
  const [demo, other] = [await signIn(service), await signIn(service, STAFF)];
  const [trade] = (await demo.get<{ trades: Trade[] }>('trade/?status=open')).data.trades;
  const id = trade?.id ?? 0;
  const message = say('hello', 'trade_offer', String(id), null);
  expect(await other.post('firebase/message', message)).toMatchObject({ success: false });
  expect(await other.post('trade/push-message', { tradeId: id, message: 'hello' })).toMatchObject({
    success: false,
  });
  // The connection closes without sending a single list, not even an empty one.
  expect(listen(service, other.jwt, tradeRoom(id))).toEqual([undefined]);
  expect(await demo.post('firebase/message', message)).toMatchObject({ success: true });
  // Just one 'hello' shows that the refused message of the other user wasn't stored.
  expect(listen(service, demo.jwt, tradeRoom(id))).toEqual([['hello']]);
});

test('in a lively world, the second user responds to offers and messages by itself', async () => {
  // The service reads this variable as its time, so the test can jump ahead instead of waiting.
  let now = Date.UTC(2022, 4, 2, 12);
  const service = createService({ isRivalActive: true, now: () => now });
  const { world } = service;
  const demo = await signIn(service);
  const rivalId = world.users.named(RIVAL.username).id;
  // Open trades in which the second user has to answer, without the ones this user offered.
  const waiting = () =>
    tradeBook(world)
      .of(rivalId, 'open')
      .filter(({ offeredBy }) => offeredBy !== rivalId);
  const before = waiting();
  const [own, theirs] = [world.users.named(DEMO.username).id, rivalId].map((id) =>
    world.items.cards.of(id).find(({ status }) => status === 'available'),
  );
  const entities = [own, theirs].map((card) => ({ type: 'card', id: card?.id }));
  await demo.post('trade/create-offer', { user2Id: rivalId, entities });
  // The answer doesn't come at once: the offer stays open until the clock moves on.
  expect(waiting()).toHaveLength(before.length + 1);
  const said = { ...say('Anybody here?', 'trading', null, '1'), message: { text: 'Anybody here?' } };
  await demo.post('firebase/message', said);
  // One card each from two users other than the second one, for a trade in which that user has no
  // part.
  const cardsOfOthers = [DEMO, STAFF].flatMap(({ username }) =>
    world.items.cards.of(world.users.named(username).id).slice(0, 1),
  );
  const [{ userId = 0 } = {}, { userId: staffId = 0 } = {}] = cardsOfOthers;
  const { id } = tradeBook(world).offer(userId, staffId, cardsOfOthers);
  await demo.post('firebase/message', { ...said, section: 'trade_offer', sectionId: String(id) });

  now += MINUTE;
  world.clock.runDue();
  // The new offer has been answered, while those that were open before are still waiting.
  expect(waiting()).toEqual(before);
  expect(chatRooms(world).messages('messages/1/trading').at(-1)?.user.id).toBe(rivalId);
  // The second user stays out of the chats of other users' trades.
  expect(chatRooms(world).messages(tradeRoom(id))).toHaveLength(1);
});
