/*
 * Keeps chat rooms in memory and passes their messages on. Requests and connections both turn
 * their input into a room path and have it checked by `enter` before they touch the room. A posted
 * message is stored by `write`, which then calls the room's listeners, and each connection answers
 * by sending its latest messages again. Push notifications are a separate request and don't store
 * a message in a room.
 */
import type { ChatMessage } from '@service/records';
import type { Input } from '../core/Input';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { domainState } from '../world/parts';
import type { Account } from '../world/users';
import type { World } from '../world/World';
import { seedChat } from './seedChat';
import { tradeBook } from './trades/book';

const MAX_MESSAGES = 500;
const MAX_TEXT_LENGTH = 2000;

interface NewMessage extends Partial<Pick<ChatMessage, '_id' | 'createdAt'>> {
  text: string;
}

function createRooms({ clock }: World) {
  const rooms = new Map<string, ChatMessage[]>();
  const listeners = new Map<string, Set<() => void>>();

  return {
    all: (): ReadonlyMap<string, readonly ChatMessage[]> => rooms,
    /** Oldest first. */
    messages: (room: string): readonly ChatMessage[] => rooms.get(room) ?? [],

    write(room: string, { id, username, avatar, group }: Account, newMessage: NewMessage) {
      const user = { id, username, avatar, group };
      // The order of the spreads matters: the message's own fields replace the defaults, and
      // `user` comes last so that the author is always the given account.
      const message: ChatMessage = { _id: '', createdAt: clock.now(), ...newMessage, user };
      // Builds a new array instead of changing the old one, so a list that was read earlier stays
      // as it was. Message 501 pushes out the oldest.
      rooms.set(room, [...(rooms.get(room) ?? []), message].slice(-MAX_MESSAGES));
      // Runs after the message is stored, because listeners read the room again rather than
      // receive the message.
      for (const notify of listeners.get(room) ?? []) notify();
    },

    /** Returns a function that removes the listener. */
    listen(room: string, listener: () => void) {
      const own = listeners.get(room) ?? new Set();
      listeners.set(room, own.add(listener));
      return () => {
        own.delete(listener);
      };
    },
  };
}

/** All chat rooms with their messages, by path, such as 'messages/1/trading'. */
export const chatRooms = domainState((world) => {
  const rooms = createRooms(world);
  seedChat(world, rooms);
  return rooms;
});

export type ChatRooms = ReturnType<typeof createRooms>;

export const tradeRoom = (tradeId: number) => `messages/trade_offer/${tradeId}`;

/** Rooms for one category or for all. */
const PUBLIC_ROOM = /^messages\/(\d+|all)\/(trading|pvp)$/;
const TRADE_ROOM = /^messages\/trade_offer\/(\d+)$/;

export function isOpenTo(world: World, userId: number, room: string): boolean {
  // For a path that isn't a trade room this is NaN, which counts as false, so the path is then
  // tested as a public room.
  const tradeId = Number(TRADE_ROOM.exec(room)?.[1]);
  return tradeId ? tradeBook(world).isParty(tradeId, userId) : PUBLIC_ROOM.test(room);
}

const TRADING_LINK = 'nuvra://csgo/2022/trades';

/** The app sends messages with requests, and receives them through the `rooms` connection. */
export const chat: Domain = ({ api, sockets, world }) => {
  const { users, outbox, clock } = world;
  const rooms = chatRooms(world);

  const enter = (room: string, user: Account): string =>
    isOpenTo(world, user.id, room) ? room : refuse('This chat room doesn’t exist.');

  // Public rooms are addressed in two ways. Section 'trading' with category '1' gives
  // 'messages/1/trading', and without a category 'messages/all/trading'. Section '2' with
  // sectionId 'pvp' gives 'messages/2/pvp'; here the category is ignored. The result may be a path
  // that doesn't exist, so it has to go through `enter`.
  function roomOf(body: Input): string {
    const [section, sectionId, category] = ['section', 'sectionId', 'category'].map((name) =>
      body.text(name),
    );
    if (section === 'trading') return `messages/${category || 'all'}/trading`;
    return section === 'trade_offer'
      ? `messages/trade_offer/${sectionId}`
      : `messages/${section || 1}/${sectionId}`;
  }

  function push(userId: number, text: string, url: string) {
    const { pushTokens, chatPushNotification } = users.get(userId);
    if (!chatPushNotification) return;
    const tokens = pushTokens.map(({ token }) => token);
    // Newest first, unlike the messages of a room.
    outbox.pushes.unshift({ userId, text, url, tokens, sent: clock.date() });
  }

  api.post('firebase/message', ({ user, body }) => {
    const room = enter(roomOf(body), user);
    const message = body.record('message');
    const text = message.text('text').trim();
    if (text === '') refuse('Please write a message.');
    if (text.length > MAX_TEXT_LENGTH) refuse('This message is too long.');
    // The number is only a test of whether a usable time was sent; the value is stored as the text
    // the app gave.
    const createdAt = message.number('createdAt') ? message.text('createdAt') : clock.now();
    rooms.write(room, user, { _id: message.text('_id'), text, createdAt });
  });

  api.post('trade/push-message', ({ user, body }) => {
    const text = `${user.username}: ${body.text('message').trim()}`;
    // Before a trade exists, the app names the receiver directly. With a trade id, the receiver is
    // the other side of that trade, and the link opens the trade itself.
    if (!body.has('tradeId')) {
      push(body.id('user2Id'), text, TRADING_LINK);
      return;
    }
    const { id, sides } = tradeBook(world).get(body.id('tradeId'), user.id);
    const partner = sides.find(({ userId }) => userId !== user.id);
    if (partner) push(partner.userId, text, `${TRADING_LINK}/${id}`);
  });

  sockets.on('rooms', ({ user, hello, send }) => {
    const room = enter(hello.text('path'), user);
    const last = hello.number('last');
    // `last` of 2 becomes `slice(-2)`, the two newest messages. If it is missing or 0, `slice(0)`
    // sends the whole room.
    const sendLatest = () => send(rooms.messages(room).slice(last ? -last : 0));
    // Sent once right away, so that the app has the earlier messages before anybody writes a new
    // one.
    sendLatest();
    return rooms.listen(room, sendLatest);
  });
};
