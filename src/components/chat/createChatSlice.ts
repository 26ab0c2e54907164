import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { noResponseText } from '@/core/toasts/noConnection';
import type { ChatMessage, User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import type { ListenedRoom } from '@/platform/chatRooms';
import { callIn } from './mentions';
import { type ShownMessage, shownMessage } from './messages';

/** Where messages are read, and how the service is told to put one there. */
export interface Room extends ListenedRoom {
  section: string;
  sectionId: string | null;
  category: string | null;
}

export interface ChatState extends ScreenSlice {
  validationMessage?: string;
  total: number;
  /** By the room's path, as screens with different rooms may lie above each other; absent until they have come. */
  messages: Partial<Record<string, ShownMessage[]>>;
  /** What didn't reach a room, by its path, until its field takes it back. */
  returned: Partial<Record<string, Draft[]>>;
}

export type ChatSlice = ReturnType<typeof createChatSlice>;

/** A message before it is sent. */
export type Draft = Pick<ShownMessage, '_id' | 'text' | 'createdAt'>;

interface Outcome {
  onSent: () => void;
  onFailed: (reason: string) => void;
}

const start: ChatState = { ...initialState, total: 0, messages: {}, returned: {} };

/** The state of one chat screen, and what is sent from there. `useChatRoom` fills it. */
export function createChatSlice(name: string) {
  const slice = createScreenSlice({
    name,
    initialState: start,
    errorField: 'validationMessage',
    reducers: {
      SET_META: (state, { payload }: PayloadAction<Partial<ChatState>>) => ({ ...state, ...payload }),
      /** Rooms only grow: one that seems empty for a moment keeps what it showed. */
      FETCHED_FIREBASE: (state, { payload }: PayloadAction<{ path: string; messages: ChatMessage[] }>) => {
        const { path, messages } = payload;
        const shown = messages.length > 0 ? recordsOf(messages).map(shownMessage) : state.messages[path];
        return { ...state, messages: { ...state.messages, [path]: shown ?? [] } };
      },
      RETURN_DRAFT: (state, { payload }: PayloadAction<{ path: string; draft: Draft }>) => {
        const { path, draft } = payload;
        return {
          ...state,
          returned: { ...state.returned, [path]: [...(state.returned[path] ?? []), draft] },
        };
      },
      DRAFTS_TAKEN: (state, { payload: path }: PayloadAction<string>) => ({
        ...state,
        returned: { ...state.returned, [path]: undefined },
      }),
    },
  });

  /** Asks the service to tell a user, or the other party of a trade, of a message. */
  const push = (to: { user2Id: number } | { tradeId: number }, message: string) =>
    slice.request({
      method: 'POST',
      url: 'trade/push-message',
      body: JSON.stringify({ ...to, message }),
      // The message itself is there all the same.
      onNoResponse: () => undefined,
    });

  return Object.assign(slice, {
    push,

    /** The message shows when the room tells of it. */
    send:
      (
        { section, sectionId, category }: Room,
        { _id, text, createdAt }: Draft,
        { onSent, onFailed }: Outcome,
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

    /** Tells whoever is called by name. */
    mention(text: string): AppAction | undefined {
      const call = callIn(text);
      if (!call) return undefined;
      return slice.request<User[]>({
        url: 'users/search',
        query: { username: call.firstWord },
        onSuccess: (users) => {
          const called = call.calledOf(users);
          return called && push({ user2Id: called.id }, call.messageTo(called));
        },
        onNoResponse: () => undefined,
      });
    },
  });
}
