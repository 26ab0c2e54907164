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

export const isSameAuthor = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined && one.user._id === other?.user._id;

export const isSameDay = (one: ShownMessage | undefined, other: ShownMessage | undefined): boolean =>
  one !== undefined &&
  other !== undefined &&
  new Date(one.createdAt).toDateString() === new Date(other.createdAt).toDateString();
