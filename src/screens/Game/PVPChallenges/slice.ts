/*
 * Keeps four lists of PVP challenges in the store and loads them page by page from one endpoint of
 * the service. The lists share their code and differ in their query, their place in the state and
 * the action that writes them. What a request brings in goes through that action into the state,
 * from which the screen reads it. The reload thunks bring the lists up to date after a challenge
 * has changed.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { NOT_LOADED, type PagedItems, pagedList } from '@/core/slices/pagedList';
import type { Challenge } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';

type Challenges = PagedItems<Challenge>;

interface ChallengeLists {
  /** Challenges that the user has sent and others have accepted. The user hasn't seen the results yet. */
  activeChallenges: Challenges;
  /**
   * Sent to the user and not accepted yet.
   */
  incomingChallenges: Challenges;
  /**
   * Sent by the user and not accepted yet, so they can still be withdrawn.
   */
  outgoingChallenges: Challenges;
  /** Challenges whose result the sender has seen, both sent and received ones. */
  challengeHistory: Challenges;
}

interface PVPChallengesState extends ScreenSlice, ChallengeLists {
  /** Id of the challenge that a running request is about. Until it ends, the other buttons of challenges are disabled. */
  actingOn?: number;
}

/**
 * Adds this state to the store's types, so that selectors can read `screens.game.PVPChallenges`.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'game/PVPChallenges': PVPChallengesState;
  }
}

const start: PVPChallengesState = {
  ...initialState,
  activeChallenges: NOT_LOADED,
  incomingChallenges: NOT_LOADED,
  outgoingChallenges: NOT_LOADED,
  challengeHistory: NOT_LOADED,
};

/**
 * Makes a reducer that replaces one whole list and leaves the rest of the state alone. The payload
 * must therefore hold the earlier pages too: after 20 items, a second page with 2 more is stored
 * as a list of 22.
 */
const setList =
  (name: keyof ChallengeLists) =>
  (state: PVPChallengesState, { payload }: PayloadAction<Challenges>) => ({ ...state, [name]: payload });

export const pvpChallengesSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/PVPChallenges',
  initialState: start,
  errorField: 'errorMessage',
  ofCategory: ['activeChallenges', 'incomingChallenges', 'outgoingChallenges', 'challengeHistory'],
  reducers: {
    SET_ACTIVE_CHALLENGES: setList('activeChallenges'),
    SET_INCOMING_CHALLENGES: setList('incomingChallenges'),
    SET_OUTGOING_CHALLENGES: setList('outgoingChallenges'),
    SET_CHALLENGE_HISTORY: setList('challengeHistory'),
    // An undefined payload ends the action and enables the buttons again.
    SET_ACTING_ON: (state, { payload }: PayloadAction<number | undefined>) => ({
      ...state,
      actingOn: payload,
    }),
  },
});

const { actions } = pvpChallengesSlice;

/**
 * `name` and `set` must belong to the same list. The types don't check this, and a mix-up would
 * read one list and overwrite another.
 */
const challengeList = (
  name: keyof ChallengeLists,
  set: (list: Challenges) => AppAction,
  query: { status: 'open' | 'accepted'; sent?: boolean; seen?: boolean },
) =>
  pagedList<Challenge, { challenges: Challenge[] }>({
    slice: pvpChallengesSlice,
    read: ({ screens }) => screens.game.PVPChallenges[name],
    set,
    request: (page) => ({
      url: 'ultimate-team/pvp/challenges',
      ofCategory: true,
      query: { challengeType: 'private', includeExpired: false, ...query, page },
    }),
    itemsOf: ({ challenges }) => ({ items: challenges }),
  });

/**
 * Differs from the history by `seen`: once a match is marked as seen, it belongs there, and both
 * lists need a refetch.
 */
export const activeChallenges = challengeList('activeChallenges', actions.SET_ACTIVE_CHALLENGES, {
  status: 'accepted',
  sent: true,
  seen: false,
});
export const incomingChallenges = challengeList('incomingChallenges', actions.SET_INCOMING_CHALLENGES, {
  status: 'open',
  sent: false,
});
export const outgoingChallenges = challengeList('outgoingChallenges', actions.SET_OUTGOING_CHALLENGES, {
  status: 'open',
  sent: true,
});
/**
 * With no `sent` in the query, received matches are included as well as sent ones.
 */
export const challengeHistory = challengeList('challengeHistory', actions.SET_CHALLENGE_HISTORY, {
  status: 'accepted',
  seen: true,
});

/** Leaves out the history, or the user could lose their place in it. */
export const reloadOpenChallenges = (): Thunk => (dispatch) => {
  // Nothing waits for the requests, so the thunk returns before the lists have arrived.
  for (const list of [activeChallenges, incomingChallenges, outgoingChallenges]) dispatch(list.renew());
};

export const reloadChallenges = (): Thunk => (dispatch) => {
  dispatch(reloadOpenChallenges());
  dispatch(challengeHistory.renew());
};
