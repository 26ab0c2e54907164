/*
 * Keeps a season's collections and the users' progress in them in the store. The two exported
 * functions create request actions; on success, the slice's own reducers store the response. Both
 * requests share the slice's loading and error fields, while their results go to separate fields,
 * so they may finish in either order.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { formatSeasonsParam } from '@/data/format/seasons';
import type { Collection, UserCollection } from '@/data/records';
import type { AppAction } from '@/network/types';

export interface LibraryHomeState extends ScreenSlice {
  validationMessage?: string;
  /**
   * Undefined until a request has succeeded, which tells "not loaded yet" from an empty list.
   */
  collections?: Collection[];
  /** Progress in the collections, by user id. */
  summary: Record<number, UserCollection[]>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'collection/Home': LibraryHomeState;
  }
}

/**
 * `summary` starts as an empty object, so that lookups by user id and the spread in the reducer
 * need no check.
 */
const start: LibraryHomeState = { ...initialState, summary: {} };

/** No screen uses this state at the moment: the collections are loaded with queries. */
export const libraryHomeSlice = createScreenSlice({
  name: 'nuvramobile/screens/collection/newHome',
  initialState: start,
  errorField: 'validationMessage',
  loadingEnds: 'atOnce',
  reducers: {
    // Replaces the list as a whole: collections of different seasons are not merged.
    SET_COLLECTIONS: (state, { payload }: PayloadAction<Collection[]>) => ({
      ...state,
      collections: payload,
    }),
    // Replaces one user's entry and keeps those of the others. The key is the user id alone, so a
    // later response for other seasons takes the place of the earlier one.
    SET_USER_COLLECTIONS_SUMMARY: (
      state,
      { payload: { userId, summary } }: PayloadAction<{ userId: number; summary: UserCollection[] }>,
    ) => ({ ...state, summary: { ...state.summary, [userId]: summary } }),
  },
});

const { SET_COLLECTIONS, SET_USER_COLLECTIONS_SUMMARY } = libraryHomeSlice.actions;

interface CollectionsParams {
  seasons: readonly (string | number)[];
  categoryId: number;
}

export const fetchCollections = ({ seasons, categoryId }: CollectionsParams): AppAction =>
  libraryHomeSlice.request<Collection[]>({
    url: 'collections',
    query: { categoryId, seasons: formatSeasonsParam(seasons) },
    onSuccess: SET_COLLECTIONS,
  });

export const fetchUserCollections = ({
  userId,
  seasons,
  categoryId,
}: CollectionsParams & { userId: number }): AppAction =>
  libraryHomeSlice.request<UserCollection[]>({
    url: `collections/users/${userId}/user-summary`,
    query: { userId, categoryId, seasons: formatSeasonsParam(seasons) },
    // The reducer needs to know whose summary it is, so the user id of the request is added to the
    // response here.
    onSuccess: (summary) => SET_USER_COLLECTIONS_SUMMARY({ userId, summary }),
  });
