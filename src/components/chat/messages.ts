import type { ChatMessage } from '@/data/records';
import { SECOND } from '@/platform/time';

export interface ShownMessage {
  _id: string;
  text: string;
  /** Milliseconds since 1970. */
  createdAt: number;
  user: ChatUser;
}

export interface ChatUser {
  /** 0 if the author is unknown. */
  _id: number;
  name: string;
  avatar: string;
  group: number;
}

export const shownMessage = ({ _id, text, createdAt, user }: ChatMessage): ShownMessage => ({
  _id: _id || String(createdAt),
  // A user who calls the service directly can send a number as the text. On Android, copying it would crash the app.
  text: String(text ?? ''),
  createdAt: Number(createdAt),
  user: {
    _id: Number(user?.id ?? 0),
    name: user?.username ?? '',
    avatar: user?.avatar ?? '',
    group: user?.group ?? 0,
  },
});

/**
 * Identifies a message. Includes the author, because ids are visible to everyone in the room: another user could send a
 * message with the same id, to hide the original.
 */
export const keyOf = ({ _id, user }: ShownMessage) => `${user._id} ${_id}`;

/** Messages that an author sends within this many milliseconds may arrive in the wrong order. */
const SAME_MOMENT = 10 * SECOND;

/** Whether `one`, which arrived before `other`, was sent shortly after it by the same author. */
const arrivedTooEarly = (one: ShownMessage, other: ShownMessage) => {
  const lead = one.createdAt - other.createdAt;
  return isSameAuthor(one, other) && lead > 0 && lead < SAME_MOMENT;
};

/** Replaces times that are invalid or in the future with the time of the next newer message, or with `now`. */
function correctTimes(newestFirst: readonly ShownMessage[], now: number): ShownMessage[] {
  let next = now;
  return newestFirst.map((message) => {
    if (message.createdAt > 0 && message.createdAt <= now) next = message.createdAt;
    return { ...message, createdAt: next };
  });
}

/**
 * Returns the messages of a room, newest first. Mostly keeps the order in which they arrived, because the clocks of
 * some phones are wrong. A message that was sent again because its response was lost is included only once.
 */
export function newestFirst(messages: readonly ShownMessage[], now = Date.now()): ShownMessage[] {
  const seen = new Set<string>();
  const listed: ShownMessage[] = [];
  for (const message of messages) {
    if (seen.has(keyOf(message))) continue;
    seen.add(keyOf(message));
    const index = listed.findLastIndex((earlier) => !arrivedTooEarly(earlier, message)) + 1;
    listed.splice(index, 0, message);
  }
  return correctTimes(listed.reverse(), now);
}

export const hasAuthor = ({ user }: ShownMessage): boolean => user._id !== 0;

export const isSameAuthor = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined && hasAuthor(one) && one.user._id === other?.user._id;

/** Whether a sent message has arrived in the room. If it arrived without an id, its `createdAt` serves as the id. */
export const hasArrived = (
  messages: readonly ShownMessage[],
  sent: Pick<ShownMessage, '_id' | 'createdAt'>,
) => messages.some(({ _id }) => _id === sent._id || _id === String(sent.createdAt));

export const isSameDay = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined &&
  other !== undefined &&
  new Date(one.createdAt).toDateString() === new Date(other.createdAt).toDateString();
