/*
 * Keeps two lists of open challenges in the screen's state, one to join and one of the user's own,
 * with a loader for each. A shared factory ties a state field to the action that fills it and the
 * request that fetches it. Reloading dispatches both loaders, whose results reach the state
 * through the two setter actions.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { NOT_LOADED, type PagedItems, pagedList } from '@/core/slices/pagedList';
import type { Challenge } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { OPEN_BATTLES } from '../challenges/readChallenges';

type Battles = PagedItems<Challenge>;

interface PVPOpenBattlesState extends ScreenSlice {
  /** Battles by other users, which the user can join. */
  openBattles: Battles;
  myBattles: Battles;
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/PVPOpenBattles': PVPOpenBattlesState;
  }
}

/**
 * Both fields can start with the same NOT_LOADED value, because the reducers replace a list as a
 * whole and don't modify it.
 */
const start: PVPOpenBattlesState = { ...initialState, openBattles: NOT_LOADED, myBattles: NOT_LOADED };

export const pvpOpenBattlesSlice = createScreenSlice({
  name: 'nuvramobile/screens/game/PVPOpenBattles',
  initialState: start,
  errorField: 'errorMessage',
  showsError: true,
  ofCategory: ['openBattles', 'myBattles'],
  reducers: {
    SET_OPEN_BATTLES: (state, { payload }: PayloadAction<Battles>) => ({ ...state, openBattles: payload }),
    SET_MY_BATTLES: (state, { payload }: PayloadAction<Battles>) => ({ ...state, myBattles: payload }),
  },
});

const { actions } = pvpOpenBattlesSlice;

/**
 * `name` and `set` must belong to the same field. The types accept a mixed pair, but then the
 * loader would read one list and write the other.
 */
const battleList = (
  name: 'openBattles' | 'myBattles',
  set: (list: Battles) => AppAction,
  request: { url: string; query: object },
) =>
  pagedList<Challenge, { challenges: Challenge[] }>({
    slice: pvpOpenBattlesSlice,
    read: ({ screens }) => screens.game.PVPOpenBattles[name],
    set,
    // Copies the query for each request, so that setting a field on it can't alter the
    // OPEN_BATTLES constant, which is imported from another module.
    request: () => ({ ...request, query: { ...request.query }, ofCategory: true }),
    // These lists have only one page. A total of 0 says that there are no more.
    itemsOf: ({ challenges }) => ({ items: challenges, total: 0 }),
  });

export const openBattles = battleList('openBattles', actions.SET_OPEN_BATTLES, OPEN_BATTLES);
export const myBattles = battleList('myBattles', actions.SET_MY_BATTLES, {
  url: 'ultimate-team/pvp/challenges',
  query: { sent: true, challengeType: 'public', status: 'open' },
});

/**
 * Neither load is awaited, so the lists are still loading when this thunk returns.
 */
export const reloadBattles = (): Thunk => (dispatch) => {
  dispatch(myBattles.load());
  dispatch(openBattles.load());
};
