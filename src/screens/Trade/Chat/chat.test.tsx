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

const ROOM = 'messages/1/trading';

async function say(text: string) {
  fireEvent.changeText(await screen.findByLabelText('Type your message here'), text);
  skipCooldown();
  await press('Send');
}

const field = () => screen.getByLabelText('Type your message here').props.value;

test('what is said in a category’s room stays there, and calls only whom it names', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await say('@riva no, @rival yes');
  await screen.findByText('@riva no, @rival yes');
  await waitFor(() => expect(connection.world.outbox.pushes).toMatchObject([{ text: 'collector: no, yes' }]));
  await say('Nobody is @riva');
  await screen.findByText('Nobody is @riva');

  await settle(() => store.dispatch(setCategory(5)));
  await waitFor(() => expect(screen.queryByText('Who collects stickers?')).toBeNull());
  await screen.findByText(/No messages yet/);
  expect(connection.world.outbox.pushes).toHaveLength(1);
});

test('a message that doesn’t reach the room comes back, and is sent again as the same one', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'refuse', error: 'Too fast.', times: 1 });
  await say('Hello!');
  await waitFor(() => expect(field()).toBe('Hello!'));
  expect(store.getState().notifications.at(-1)).toMatchObject({ subtitle: 'Too fast.' });

  await connection.dev('fault', { path: 'firebase/message', kind: 'lose', times: 1 });
  skipCooldown();
  await press('Send');
  await screen.findByText('Hello!');
  await waitFor(() => expect(field()).toBe(''));
  expect(screen.getAllByText('Hello!')).toHaveLength(1);
});

test('a message whose room was left before it came back waits there', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'refuse', error: 'Too fast.', times: 1 });
  const answer = holdNextAnswer('firebase/message');
  await say('Hello!');
  await press('Close');
  answer();
  await waitFor(() => expect(store.getState().notifications).toHaveLength(1));
  await settle(openTradeGeneralChat);
  await waitFor(() => expect(field()).toBe('Hello!'));
});

test('several messages that come back keep their order, and are sent again as the same ones', async () => {
  const { connection, user } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  const texts = ['First', 'Second', 'Third'];
  const sent: ChatMessage[] = [];
  const lose: (() => void)[] = [];
  const { fetch } = transport;
  const train = jest.spyOn(transport, 'fetch').mockImplementation((url, init) => {
    if (!String(url).includes('firebase/message')) return fetch(url, init);
    sent.push(JSON.parse(String(init?.body)).message);
    return new Promise((_, reject) => lose.push(() => reject(new TypeError('offline'))));
  });
  for (const text of texts) await say(text);
  await settle(() => lose.reverse().forEach((end) => void end()));
  await waitFor(() => expect(field()).toBe(texts.join('\n')));
  train.mockRestore();

  // One of them had arrived.
  const { world } = connection;
  const [first, second, third] = sent;
  await settle(() => chatRooms(world).write(ROOM, world.users.get(user.id), { text: 'Second', ...second }));
  await waitFor(() => expect(field()).toBe('First\nThird'));
  fireEvent.changeText(screen.getByLabelText('Type your message here'), 'First\nThird\nFourth');
  skipCooldown();
  await press('Send');
  await screen.findByText('Fourth');
  const arrived = chatRooms(world).messages(ROOM).slice(-4);
  expect(arrived.map(({ _id }) => _id)).toEqual(
    [second, first, third].map((one) => one?._id).concat(expect.any(String)),
  );
});

test('a message that arrived isn’t called lost with its answer', async () => {
  const { connection, store } = await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await connection.dev('fault', { path: 'firebase/message', kind: 'lose', times: 1 });
  const { fetch } = transport;
  // Only after a while does a phone give up waiting.
  const lost = jest.spyOn(transport, 'fetch').mockImplementation((...call) =>
    fetch(...call).catch(async (error) => {
      while (!screen.queryByText('Hello!')) await new Promise((resolve) => setTimeout(resolve, 10));
      throw error;
    }),
  );
  await say('Hello!');
  await screen.findByText('Hello!');
  await waitFor(() => expect(store.getState().screens.trade.Chat.loading).toBe(0));
  lost.mockRestore();
  expect(store.getState().notifications).toEqual([]);
  expect(field()).toBe('');
});

test('a trade’s room tells the other party of the first message, and belongs to the two', async () => {
  const { connection, user } = await openApp(() => openTradeDetails(8));
  await screen.findByText('You are trading with');
  await settle(() => openTradeChat(shownScreen().key, 8));
  await screen.findByText(/No messages yet/);
  await say('Would you add a card?');
  await screen.findByText('Would you add a card?');
  await waitFor(() => expect(connection.world.outbox.pushes).toHaveLength(1));
  await say('Any one');
  await screen.findByText('Any one');
  expect(connection.world.outbox.pushes).toHaveLength(1);
  expect(connection.world.outbox.pushes[0]?.userId).not.toBe(user.id);
});

test('a room above another one shows nothing of it, and leaves it as it was', async () => {
  await openApp(openTradeGeneralChat);
  await screen.findByText('Who collects stickers?');
  await settle(() => openTradeChat(shownScreen().key, 8));
  await screen.findByText(/No messages yet/);
  await goBack();
  await screen.findByText('Who collects stickers?');
  expect(screen.queryByText(/No messages yet/)).toBeNull();
});

test('whoever says something can be looked up and traded with', async () => {
  const { connection } = await openApp(openTradeGeneralChat);
  const { id } = connection.world.users.named('rival');
  await screen.findByText('Who collects stickers?');
  await press('rival', -1);
  expect(shownScreen()).toMatchObject({ name: 'nuvra.profile.screens.UserProfile', props: { userId: id } });
  await goBack();
  skipCooldown();
  await press('Trade, rival', -1);
  await screen.findByText('You are offering a trade to');
  expect(shownScreen()).toMatchObject({ props: { otherUser: { id, username: 'rival' } } });
  skipCooldown();
  await press('Cancel');
  expect(shownScreen().name).toBe('nuvra.trade.screens.chat');
});

test('of several messages in a row the first has the name, and the last the picture', async () => {
  const { connection, user } = await openApp(openTradeGeneralChat);
  const { world } = connection;
  await screen.findByText('Who collects stickers?');
  const { username } = world.users.named('carefulcat');
  const said = ['One', 'Two', 'Three'];
  for (const text of said) {
    await settle(() => chatRooms(world).write(ROOM, world.users.named(username), { text }));
  }
  await screen.findByText('Three');
  const rows = screen.UNSAFE_getAllByType(ChatMessageRow).map((row) => within(row));
  const rowOf = (text: string) => rows.find(({ queryByText }) => queryByText(text));
  expect(said.filter((text) => rowOf(text)?.queryByText(username))).toEqual(['One']);
  expect(said.filter((text) => rowOf(text)?.queryByRole('button', { name: username }))).toEqual(['Three']);
  // Nobody trades with themselves.
  await say('I do!');
  await screen.findByRole('button', { name: user.username });
  expect(screen.queryByRole('button', { name: `Trade, ${user.username}` })).toBeNull();
});

test('a long press copies what somebody has said', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  await openApp(openTradeGeneralChat);
  fireEvent(await screen.findByText('Who collects stickers?'), 'longPress');
  const [, , buttons = []] = alert.mock.lastCall ?? [];
  expect(buttons.map(({ text }) => text)).toEqual(['Copy Text', 'Cancel']);
  buttons[0]?.onPress?.();
  expect(copyText).toHaveBeenCalledWith('Who collects stickers?');
});

test('while two are talking nobody is told by push', () => {
  const at = (createdAt: number, _id: number) => ({
    _id: String(createdAt),
    text: '',
    createdAt,
    user: { _id, name: '', avatar: '', group: 0 },
  });
  expect(isPushDue([at(10_000, 2), at(0, 1)], 1, 13_000)).toBe(false);
  expect(isPushDue([at(10_000, 2), at(0, 1)], 1, 16_000)).toBe(true);
  expect(isPushDue([at(10_000, 1)], 1, 60_000)).toBe(false);
});
