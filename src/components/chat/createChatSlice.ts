import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { ChatMessage, User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import type { ListenedRoom } from '@/platform/chatRooms';
import { findMention } from './mentions';
import { type ShownMessage, shownMessage } from './messages';

/**
 * A chat room. `path` is where its messages are read. New messages are sent with `section`, `sectionId` and `category`.
 */
export interface Room extends ListenedRoom {
  section: string;
  sectionId: string | null;
  category: string | null;
}

export interface ChatState extends ScreenSlice {
  validationMessage?: string;
  total: number;
  /**
   * The messages of each room, by its path: several screens with different rooms can be open at the same time. Oldest
   * first; undefined until they have loaded.
   */
  messages: Partial<Record<string, ShownMessage[]>>;
  /** Messages that couldn't be sent, by the path of their room, until the room's text field takes them back. */
  unsent: Partial<Record<string, Draft[]>>;
}

export type ChatSlice = ReturnType<typeof createChatSlice>;

export type Draft = Pick<ShownMessage, '_id' | 'text' | 'createdAt'>;

interface SendHandlers {
  onSent: () => void;
  onFailed: (reason: string) => void;
}

const start: ChatState = { ...initialState, total: 0, messages: {}, unsent: {} };

/** `useChatRoom` loads the messages into this slice. */
export function createChatSlice(name: string) {
  const slice = createScreenSlice({
    name,
    initialState: start,
    errorField: 'validationMessage',
    reducers: {
      SET_META: (state, { payload }: PayloadAction<Partial<ChatState>>) => ({ ...state, ...payload }),
      /** Users can't delete messages. So if a room suddenly seems to be empty, its previous messages are kept. */
      FETCHED_FIREBASE: (state, { payload }: PayloadAction<{ path: string; messages: ChatMessage[] }>) => {
        const { path, messages } = payload;
        const shown = messages.length > 0 ? recordsOf(messages).map(shownMessage) : state.messages[path];
        return { ...state, messages: { ...state.messages, [path]: shown ?? [] } };
      },
      RETURN_DRAFT: (state, { payload }: PayloadAction<{ path: string; draft: Draft }>) => {
        const { path, draft } = payload;
        return {
          ...state,
          unsent: { ...state.unsent, [path]: [...(state.unsent[path] ?? []), draft] },
        };
      },
      DRAFTS_TAKEN: (state, { payload: path }: PayloadAction<string>) => ({
        ...state,
        unsent: { ...state.unsent, [path]: undefined },
      }),
    },
  });

  /** Asks the service to notify a user, or the other party of a trade, about a message. */
  const push = (to: { user2Id: number } | { tradeId: number }, message: string) =>
    slice.request({
      method: 'POST',
      url: 'trade/push-message',
      body: JSON.stringify({ ...to, message }),
      // Show no error, because the message itself has been sent.
      onNoResponse: () => undefined,
    });

  return Object.assign(slice, {
    push,

    /** The message appears in the chat once the room reports it. */
    send:
      (
        { section, sectionId, category }: Room,
        { _id, text, createdAt }: Draft,
        { onSent, onFailed }: SendHandlers,
      ): Thunk =>
      (dispatch, getState) => {
        const { user } = getState().auth;
        if (!user) return;
        const { id, username, avatar, group } = user;
        const message = { _id, text, createdAt: String(createdAt), user: { avatar, username, group, id } };
        dispatch(
          slice.request({
            method: 'POST',
            url: 'firebase/message',
            body: JSON.stringify({ message, section, sectionId, category }),
            onSuccess: () => onSent,
            onError:
              ({ response, message: status }) =>
              () =>
                onFailed(response || status),
            onNoResponse: () => () => onFailed(noResponseText()),
          }),
        );
      },

    /** Notifies the last user who is mentioned in a message, if there is one. */
    mention(text: string): AppAction | undefined {
      const mention = findMention(text);
      if (!mention) return undefined;
      return slice.request<User[]>({
        url: 'users/search',
        query: { username: mention.firstWord },
        onSuccess: (users) => {
          const user = mention.userOf(users);
          return user && push({ user2Id: user.id }, mention.textFor(user));
        },
        onNoResponse: () => undefined,
      });
    },
  });
}
