/*
 * Exercises the trade chat through the opened app: general and private rooms, failed sends, push
 * notifications and the actions on a message. Most tests open a chat, wait for a seeded message or
 * the empty notice, act through the helpers, and then check the screen, the store or the outbox of
 * the simulated world behind the connection. Faults are queued before the send they should hit.
 * The last test calls isPushDue directly, with fixed times.
 */
import { chatRooms } from '@service/domains/chat';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { ChatMessageRow } from '@/components/chat/ChatMessageRow';
import { setCategory } from '@/core/app/operations';
import type { ChatMessage } from '@/data/records';
import { copyText } from '@/platform/clipboard';
import { transport } from '@/platform/http';
import { openTradeChat, openTradeDetails, openTradeGeneralChat } from '@/routes/trade';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { goBack, openApp, press, settle, shownScreen } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';
import { isPushDue } from './rooms';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));

/**
 * This is the path generalRoom builds for category 1, so messages written straight to it show up
 * in the chat these tests open.
 */
const ROOM = 'messages/1/trading';

/**
 * Finding the field with findBy lets a test call this while the chat is still rendering. It
 * returns after the press, not after delivery, so callers wait for the result themselves.
 */
async function send(text: string) {
  fireEvent.changeText(await screen.findByLabelText('Type your message here'), text);
  skipCooldown();
  await press('Send');
}

/**
 * Reads the value afresh on each call, which lets waitFor poll it.
 */
const field = () => screen.getByLabelText('Type your message here').props.value;

test('a message is only shown in its own category, and notifies only users whose full name it mentions', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await send('@riva no, @rival yes');
  await screen.findByText('@riva no, @rival yes');
  await waitFor(() => expect(connection.world.outbox.pushes).toMatchObject([{ text: 'collector: no, yes' }]));
  await send('Nobody is @riva');
  await screen.findByText('Nobody is @riva');

  // Switching the category changes the room path from messages/1/trading to messages/5/trading, so
  // the open chat has to drop the old messages.
  await settle(() => store.dispatch(setCategory(5)));
  await waitFor(() => expect(screen.queryByText('Who collects stickers?')).toBeNull());
  await screen.findByText(/No messages yet/);
  expect(connection.world.outbox.pushes).toHaveLength(1);
});

test('a message that can’t be sent returns to the text field, and is not duplicated when sent again', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'refuse', error: 'Too fast.', times: 1 });
  await send('Hello!');
  await waitFor(() => expect(field()).toBe('Hello!'));
  expect(store.getState().notifications.at(-1)).toMatchObject({ subtitle: 'Too fast.' });

  // Here the message does arrive and just the response is lost. The text was already refused once,
  // so the single 'Hello!' at the end shows that neither attempt left a second copy.
  await connection.dev('fault', { path: 'firebase/message', kind: 'lose', times: 1 });
  skipCooldown();
  await press('Send');
  await screen.findByText('Hello!');
  await waitFor(() => expect(field()).toBe(''));
  expect(screen.getAllByText('Hello!')).toHaveLength(1);
});

test('if the user has closed the chat, a message that can’t be sent is in the text field the next time', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'refuse', error: 'Too fast.', times: 1 });
  // The refusal is held back until the chat is closed. Without this it could arrive while the
  // field is still on screen, and the test would no longer cover reopening.
  const respond = holdNextAnswer('firebase/message');
  await send('Hello!');
  await press('Close');
  respond();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  await settle(openTradeGeneralChat);
  await waitFor(() => expect(field()).toBe('Hello!'));
});

test('several messages that can’t be sent return in order, and are not duplicated when sent again', async () => {
  const { connection, user } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  const texts = ['First', 'Second', 'Third'];
  const sent: ChatMessage[] = [];
  const lose: (() => void)[] = [];
  const { fetch } = transport;
  // Only message requests are intercepted; the rest go to the real fetch captured above. Each
  // intercepted body is recorded, and its promise stays pending until the test rejects it.
  const offline = jest.spyOn(transport, 'fetch').mockImplementation((url, init) => {
    if (!String(url).includes('firebase/message')) return fetch(url, init);
    sent.push(JSON.parse(String(init?.body)).message);
    return new Promise((_, reject) => lose.push(() => reject(new TypeError('offline'))));
  });
  for (const text of texts) await send(text);
  // The requests fail in the order Third, Second, First, yet the field must list the texts in the
  // order they were sent.
  await settle(() => lose.reverse().forEach((end) => void end()));
  await waitFor(() => expect(field()).toBe(texts.join('\n')));
  // The real fetch has to be back before the next press of Send, or the resent messages would hang
  // as well.
  offline.mockRestore();

  // One of the messages has arrived after all.
  const { world } = connection;
  const [first, second, third] = sent;
  // Spreading the recorded message keeps its _id, which is how the app can tell that this arrival
  // is the one it still offers for resending.
  await settle(() => chatRooms(world).write(ROOM, world.users.get(user.id), { text: 'Second', ...second }));
  await waitFor(() => expect(field()).toBe('First\nThird'));
  // The field still begins with the two unsent texts, so this send covers two old messages and a
  // new one.
  fireEvent.changeText(screen.getByLabelText('Type your message here'), 'First\nThird\nFourth');
  skipCooldown();
  await press('Send');
  await screen.findByText('Fourth');
  const arrived = chatRooms(world).messages(ROOM).slice(-4);
  // First and Third must keep the ids of their first attempt, while Fourth gets a new one. Second
  // comes first because it was written to the room before the others were resent.
  expect(arrived.map(({ _id }) => _id)).toEqual(
    [second, first, third].map((one) => one?._id).concat(expect.any(String)),
  );
});

test('a message that has arrived is not reported as lost if only its response was lost', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'lose', times: 1 });
  const { fetch } = transport;
  // Like a phone, report the lost connection only after a while.
  const lost = jest.spyOn(transport, 'fetch').mockImplementation((...call) =>
    fetch(...call).catch(async (error) => {
      // Polls every 10 ms and rethrows only once the message is on screen, so the arrival is
      // certain to come before the error.
      while (!screen.queryByText('Hello!')) await new Promise((resolve) => setTimeout(resolve, 10));
      throw error;
    }),
  );
  await send('Hello!');
  await screen.findByText('Hello!');
  // Waiting for loading to reach 0 makes sure the failed request has been dealt with; checked
  // earlier, the empty notification list would prove nothing.
  await waitFor(() => expect(store.getState().screens.trade.Chat.loading).toBe(0));
  lost.mockRestore();
  expect(store.getState().notifications).toEqual([]);
  expect(field()).toBe('');
});

test('in a trade’s private chat, the first message sends the other user a push notification', async () => {
  const { connection, user } = await openApp(() => openTradeDetails(8));
  await screen.findByText('You are trading with');
  await settle(() => openTradeChat(shownScreen().key, 8));
  await screen.findByText(/No messages yet/);
  await send('Would you add a card?');
  await screen.findByText('Would you add a card?');
  await waitFor(() => expect(connection.world.outbox.pushes).toHaveLength(1));
  // By now the history holds only the user's own message, so isPushDue returns false and the count
  // must stay at 1.
  await send('Any one');
  await screen.findByText('Any one');
  expect(connection.world.outbox.pushes).toHaveLength(1);
  expect(connection.world.outbox.pushes[0]?.userId).not.toBe(user.id);
});

test('a chat that opens above another one has its own messages, and the other one keeps its messages', async () => {
  await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  // The private chat opens on top of the general one, so both exist at once and would show the
  // same messages if they shared one list.
  await settle(() => openTradeChat(shownScreen().key, 8));
  await screen.findByText(/No messages yet/);
  await goBack();
  await screen.findByText('Who collects stickers?');
  expect(screen.queryByText(/No messages yet/)).toBeNull();
});

test('from a message, the user can open its author’s profile, or offer them a trade', async () => {
  const { connection } = await openApp(openTradeGeneralChat);
  const { id } = connection.world.users.named('rival');
  await screen.findByText('Who collects stickers?');
  await press('rival', -1);
  expect(shownScreen()).toMatchObject({ name: 'nuvra.profile.screens.UserProfile', props: { userId: id } });
  await goBack();
  skipCooldown();
  await press('Trade, rival', -1);
  await screen.findByText('You are offering a trade to');
  // The chat names the author's fields _id and name; this checks that they reach the trade screen
  // as id and username.
  expect(shownScreen()).toMatchObject({ props: { otherUser: { id, username: 'rival' } } });
  skipCooldown();
  await press('Cancel');
  expect(shownScreen().name).toBe('nuvra.trade.screens.chat');
});

test('of several messages in a row, the first shows the author’s name, and the last their avatar', async () => {
  const { connection, user } = await openApp(openTradeGeneralChat);
  const { world } = connection;
  await screen.findByText('Who collects stickers?');
  const { username } = world.users.named('carefulcat');
  const messages = ['One', 'Two', 'Three'];
  for (const text of messages) {
    await settle(() => chatRooms(world).write(ROOM, world.users.named(username), { text }));
  }
  await screen.findByText('Three');
  // Each row is wrapped in its own queries, so a name can be attributed to one message instead of
  // to the whole screen.
  const rows = screen.UNSAFE_getAllByType(ChatMessageRow).map((row) => within(row));
  const rowOf = (text: string) => rows.find(({ queryByText }) => queryByText(text));
  expect(messages.filter((text) => rowOf(text)?.queryByText(username))).toEqual(['One']);
  // The avatar is found as a button labelled with the username, separately from the name shown as
  // text.
  expect(messages.filter((text) => rowOf(text)?.queryByRole('button', { name: username }))).toEqual([
    'Three',
  ]);
  // Users can't trade with themselves.
  await send('I do!');
  // Waiting for the user's own avatar proves that the row is rendered, so the missing trade button
  // below is not just a row that has yet to appear.
  await screen.findByRole('button', { name: user.username });
  expect(screen.queryByRole('button', { name: `Trade, ${user.username}` })).toBeNull();
});

test('a long press on a message offers to copy its text', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  await openApp(openTradeGeneralChat);
  fireEvent(await screen.findByText('Who collects stickers?'), 'longPress');
  // The buttons are the third argument of Alert.alert. The alert is mocked and nothing can be
  // tapped, so the test calls the handler itself.
  const [, , buttons = []] = alert.mock.lastCall ?? [];
  expect(buttons.map(({ text }) => text)).toEqual(['Copy Text', 'Cancel']);
  buttons[0]?.onPress?.();
  expect(copyText).toHaveBeenCalledWith('Who collects stickers?');
});

test('push notifications are only sent after a pause in the chat, and not again before the other user replies', () => {
  const at = (createdAt: number, _id: number) => ({
    _id: String(createdAt),
    text: '',
    createdAt,
    user: { _id, name: '', avatar: '', group: 0 },
  });
  // Histories run from newest to oldest. With the newest message at 10,000 ms, 13,000 is a
  // 3-second pause and too short, while 16,000 is 6 seconds and exceeds the 5 required. In the
  // last case 50 seconds have passed, but only user 1 has written, so no push is due.
  expect(isPushDue([at(10_000, 2), at(0, 1)], 1, 13_000)).toBe(false);
  expect(isPushDue([at(10_000, 2), at(0, 1)], 1, 16_000)).toBe(true);
  expect(isPushDue([at(10_000, 1)], 1, 60_000)).toBe(false);
});
