import type { ChatMessage } from '@/data/records';
import { SECOND } from '@/platform/time';

/** As the chat shows it. */
export interface ShownMessage {
  _id: string;
  text: string;
  /** Milliseconds since 1970. */
  createdAt: number;
  user: ChatUser;
}

export interface ChatUser {
  /** 0 where the room doesn't tell who wrote. */
  _id: number;
  name: string;
  avatar: string;
  group: number;
}

export const shownMessage = ({ _id, text, createdAt, user }: ChatMessage): ShownMessage => ({
  _id: _id || String(createdAt),
  // Whoever calls the service directly may send anything: on Android, asking to copy a number would end the app.
  text: String(text ?? ''),
  createdAt: Number(createdAt),
  user: {
    _id: Number(user?.id ?? 0),
    name: user?.username ?? '',
    avatar: user?.avatar ?? '',
    group: user?.group ?? 0,
  },
});

/** The ids alone don't do: everybody in a room sees them, and could send them again. */
export const keyOf = ({ _id, user }: ShownMessage) => `${user._id} ${_id}`;

/** What one author sends within so many milliseconds may arrive in another order. */
const SAME_MOMENT = 10 * SECOND;

const hasOvertaken = (one: ShownMessage, other: ShownMessage) => {
  const lead = one.createdAt - other.createdAt;
  return isSameAuthor(one, other) && lead > 0 && lead < SAME_MOMENT;
};

/** One from the future takes the time of the next one. */
function withoutFuture(newestFirst: readonly ShownMessage[], now: number): ShownMessage[] {
  let next = now;
  return newestFirst.map((message) => {
    if (message.createdAt > 0 && message.createdAt <= now) next = message.createdAt;
    return { ...message, createdAt: next };
  });
}

/**
 * Newest first, as the room has them: the times that they tell may come from wrong clocks. One that was sent twice,
 * because its answer got lost, is shown once.
 */
export function newestFirst(messages: readonly ShownMessage[], now = Date.now()): ShownMessage[] {
  const seen = new Set<string>();
  const listed: ShownMessage[] = [];
  for (const message of messages) {
    if (seen.has(keyOf(message))) continue;
    seen.add(keyOf(message));
    const place = listed.findLastIndex((earlier) => !hasOvertaken(earlier, message)) + 1;
    listed.splice(place, 0, message);
  }
  return withoutFuture(listed.reverse(), now);
}

export const hasAuthor = ({ user }: ShownMessage): boolean => user._id !== 0;

export const isSameAuthor = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined && hasAuthor(one) && one.user._id === other?.user._id;

/** Whether the room shows what was sent. It may keep the time alone. */
export const isArrived = (messages: readonly ShownMessage[], sent: Pick<ShownMessage, '_id' | 'createdAt'>) =>
  messages.some(({ _id }) => _id === sent._id || _id === String(sent.createdAt));

export const isSameDay = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined &&
  other !== undefined &&
  new Date(one.createdAt).toDateString() === new Date(other.createdAt).toDateString();
