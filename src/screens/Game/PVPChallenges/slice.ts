import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Challenge } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';

type ListName = 'active' | 'incoming' | 'outgoing' | 'history';

interface ListPage {
  challenges: Challenge[];
  page: number;
  reachedEnd: boolean;
}

export interface PVPChallengesState extends ScreenSlice {
  /** Sent, accepted and played, but not yet marked as seen. */
  activeChallenges: Challenge[];
  incomingChallenges: Challenge[];
  outgoingChallenges: Challenge[];
  /** Accepted and seen, in both directions. */
  challengeHistory: Challenge[];
  /** Whether the last page of a list came back empty. */
  reachedEnd: Record<ListName, boolean>;
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/PVPChallenges': PVPChallengesState;
  }
}

type ListField = 'activeChallenges' | 'incomingChallenges' | 'outgoingChallenges' | 'challengeHistory';

/** The first page starts the list anew, later ones continue it. */
const setList =
  (field: ListField, name: ListName) =>
  (state: PVPChallengesState, { payload: { challenges, page, reachedEnd } }: PayloadAction<ListPage>) => ({
    ...state,
    [field]: page === 1 ? challenges : [...state[field], ...challenges],
    reachedEnd: { ...state.reachedEnd, [name]: reachedEnd },
  });

const start: PVPChallengesState = {
  ...initialState,
  activeChallenges: [],
  incomingChallenges: [],
  outgoingChallenges: [],
  challengeHistory: [],
  reachedEnd: { active: false, incoming: false, outgoing: false, history: false },
};

export const pvpChallengesSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/PVPChallenges',
  initialState: start,
  errorField: 'errorMessage',
  reducers: {
    SET_ACTIVE_CHALLENGES: setList('activeChallenges', 'active'),
    SET_INCOMING_CHALLENGES: setList('incomingChallenges', 'incoming'),
    SET_OUTGOING_CHALLENGES: setList('outgoingChallenges', 'outgoing'),
    SET_CHALLENGE_HISTORY: setList('challengeHistory', 'history'),
  },
});

const { actions } = pvpChallengesSlice;

/** Only a first page shows the loader: later ones arrive while the user scrolls. */
const fetchList =
  (query: Record<string, unknown>, set: (page: ListPage) => AppAction) =>
  (page = 1): Thunk =>
  (dispatch, getState) =>
    dispatch(
      pvpChallengesSlice.request<{ challenges: Challenge[] }>({
        url: 'ultimate-team/pvp/challenges',
        query: {
          categoryId: getState().app.category,
          challengeType: 'private',
          includeExpired: false,
          ...query,
          page,
        },
        ...(page > 1 ? { onLoadStart: undefined, onLoadEnd: undefined } : {}),
        onSuccess: ({ challenges }) => set({ challenges, page, reachedEnd: challenges.length === 0 }),
        onError: pvpChallengesSlice.setError,
      }),
    );

export const fetchActiveChallenges = fetchList(
  { status: 'accepted', sent: true, seen: false },
  actions.SET_ACTIVE_CHALLENGES,
);
export const fetchIncomingChallenges = fetchList(
  { status: 'open', sent: false },
  actions.SET_INCOMING_CHALLENGES,
);
export const fetchOutgoingChallenges = fetchList(
  { status: 'open', sent: true },
  actions.SET_OUTGOING_CHALLENGES,
);
export const fetchChallengeHistory = fetchList(
  { status: 'accepted', seen: true },
  actions.SET_CHALLENGE_HISTORY,
);

export const reloadChallenges = (): Thunk => (dispatch) => {
  dispatch(fetchActiveChallenges());
  dispatch(fetchIncomingChallenges());
  dispatch(fetchOutgoingChallenges());
  dispatch(fetchChallengeHistory());
};
