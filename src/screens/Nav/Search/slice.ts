import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { User } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';

export interface SearchState extends ScreenSlice {
  validationMessage?: string;
  /** Currently not used: the users that the last `updateUserSuggestions` found. */
  users: User[];
  query: string;
  /** The users whom the signed-in user follows. Absent until loaded. */
  following?: User[];
  followers?: User[];
}

declare module '@/core/state' {
  interface ScreenStates {
    'nav/Search': SearchState;
  }
}

const start: SearchState = { ...initialState, users: [], query: '' };

export const searchSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/Search',
  initialState: start,
  errorField: 'validationMessage',
  reducers: {
    RESET: (state) => ({ ...state, users: [], query: '', validationMessage: undefined }),
    SET_USER_SUGGESTIONS: (state, { payload }: PayloadAction<Pick<SearchState, 'query' | 'users'>>) => ({
      ...state,
      ...payload,
    }),
    SET_FOLLOWING: (state, { payload }: PayloadAction<{ users: User[] }>) => ({
      ...state,
      following: payload.users,
    }),
    SET_FOLLOWERS: (state, { payload }: PayloadAction<{ users: User[] }>) => ({
      ...state,
      followers: payload.users,
    }),
  },
});

const { actions, request } = searchSlice;

export const reset = actions.RESET;

export const fetchFollowing =
  (list: 'following' | 'followers'): Thunk =>
  (dispatch, getState) => {
    const { auth, screens } = getState();
    const userId = auth.user?.id;
    if (userId === undefined) return;
    const isFollowing = list === 'following';
    // Both lists share the error. Keep it if the other one is missing, or that one would show a loader forever.
    if (screens.nav.Search[isFollowing ? 'followers' : 'following']) dispatch(searchSlice.clearError());
    const set = isFollowing ? actions.SET_FOLLOWING : actions.SET_FOLLOWERS;
    dispatch(
      request<{ users?: User[] } | null>({
        url: `followers/${userId}`,
        query: { list },
        onSuccess: (response) => set({ users: recordsOf(response?.users) }),
      }),
    );
  };

/** A single letter would find too many users, so it finds none. */
export const updateUserSuggestions = (text: string): AppAction =>
  text.length < 2
    ? actions.SET_USER_SUGGESTIONS({ query: text, users: [] })
    : request<User[]>({
        url: 'users/search',
        query: { username: text },
        onSuccess: (users) => actions.SET_USER_SUGGESTIONS({ query: text, users: recordsOf(users) }),
      });
