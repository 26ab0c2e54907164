import type { ChatMessage } from '@/data/records';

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
  text,
  createdAt: Number(createdAt),
  user: {
    _id: Number(user?.id ?? 0),
    name: user?.username ?? '',
    avatar: user?.avatar ?? '',
    group: user?.group ?? 0,
  },
});

/** Newest first. One that was sent twice, because its answer got lost, is shown once. */
export const newestFirst = (messages: readonly ShownMessage[]): ShownMessage[] =>
  [...new Map(messages.map((message) => [message._id, message])).values()].sort(
    (one, other) => other.createdAt - one.createdAt,
  );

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
