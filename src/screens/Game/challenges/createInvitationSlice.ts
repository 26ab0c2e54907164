import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Challenge } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';

/** `loading` counts what is under way of an invitation: while there is anything, no other is sent. */
interface InvitationState extends ScreenSlice {
  /** The invitations, by id, that there were before: how the new one is told from them. */
  known?: number[];
  /** The last one got no answer. It may have arrived, so it is looked for before it is sent again. */
  isUnanswered: boolean;
}

declare module '@/core/state' {
  interface ScreenStates {
    'game/ConfirmSendChallenge': InvitationState;
    'game/ConfirmOpenBattle': InvitationState;
  }
}

interface Invitation {
  rosterId: number;
  /** Two. */
  bannedMapIds: readonly number[];
  message: string;
  /** Whom it is for, and which of their rosters plays; an open battle is for everybody. */
  userId?: number;
  enemyRosterId?: number;
}

interface Outcome {
  onSent: () => AppAction;
  onRefused: (reason: string) => AppAction;
  /** Nobody knows what became of it. It can safely be sent again. */
  onUnsure: (reason: string) => AppAction;
}

const start: InvitationState = { ...initialState, isUnanswered: false };

const inOrder = (ids: readonly number[]) => [...ids].sort((one, other) => one - other).join();

const isOf = (invitation: Invitation, { user2, user1Roster, user1BannedMapIds }: Challenge): boolean =>
  (invitation.userId === undefined || invitation.userId === user2?.id) &&
  invitation.rosterId === user1Roster.id &&
  inOrder(invitation.bannedMapIds) === inOrder(user1BannedMapIds);

const safeToRepeat = () =>
  t('notification_challengeSafeToRepeat', 'The connection was lost. Try again: nothing is sent twice.');

/** Without a loader. */
const QUIETLY = { onLoadStart: undefined, onLoadEnd: undefined };

interface Options {
  /** The key of the screen whose state this is. */
  key: 'ConfirmSendChallenge' | 'ConfirmOpenBattle';
  /** To one user, or to everybody. */
  challengeType: 'private' | 'public';
}

/** The state of a screen that invites to a match, and the sending: nothing is sent twice, whatever becomes of answers. */
export function createInvitationSlice({ key, challengeType }: Options) {
  const slice = createScreenSlice({
    name: `nuvramobile/screens/game/${key}`,
    initialState: start,
    reducers: {
      SET_KNOWN: (state, { payload }: PayloadAction<number[]>) => ({ ...state, known: payload }),
      SET_UNANSWERED: (state) => ({ ...state, isUnanswered: true }),
      START_ANEW: (state) => ({ ...state, known: undefined, isUnanswered: false }),
    },
  });
  const { SET_KNOWN, SET_UNANSWERED, START_ANEW } = slice.actions;

  /** The user's open ones, and the newest of those that somebody has accepted. */
  const readSent = (
    onRead: (all: Challenge[]) => AppAction,
    onFailed: () => AppAction,
    options = {},
  ): AppAction => {
    const read =
      (query: object, onSuccess: (some: Challenge[]) => AppAction): Thunk =>
      (dispatch, getState) =>
        dispatch(
          slice.request<{ challenges: Challenge[] }>({
            url: 'ultimate-team/pvp/challenges',
            query: { categoryId: getState().app.category, challengeType, sent: true, ...query },
            onSuccess: ({ challenges }) => onSuccess(recordsOf(challenges)),
            onError: onFailed,
            onNoAnswer: onFailed,
            ...options,
          }),
        );
    return read({ status: 'open' }, (open) =>
      read({ status: 'accepted', page: 1 }, (accepted) => onRead([...open, ...accepted])),
    );
  };

  /** Whoever reads them first notes them; after that, what wasn't there is new. */
  const findNew =
    (all: Challenge[], next: (added: Challenge[]) => AppAction | undefined): Thunk =>
    (dispatch, getState) => {
      const { known } = getState().screens.game[key];
      if (!known) dispatch(SET_KNOWN(all.map(({ id }) => id)));
      const action = next(known ? all.filter(({ id }) => !known.includes(id)) : []);
      if (action) dispatch(action);
    };

  return Object.assign(slice, {
    /** To be called when the screen opens. */
    prepare: (): Thunk => (dispatch, getState) => {
      // What became of the last one remains to be seen.
      if (getState().screens.game[key].isUnanswered) return;
      dispatch(START_ANEW());
      const nothing = () => () => {};
      dispatch(readSent((all) => findNew(all, () => undefined), nothing, QUIETLY));
    },

    invite:
      (invitation: Invitation, { onSent, onRefused, onUnsure }: Outcome): Thunk =>
      (dispatch, getState) => {
        const settled =
          (then: AppAction): Thunk =>
          (settle) => {
            settle(START_ANEW());
            settle(then);
          };
        const unsure = () => onUnsure(safeToRepeat());
        const lookForIt = (otherwise: () => AppAction) =>
          readSent(
            (all) =>
              findNew(all, (added) =>
                added.some((one) => isOf(invitation, one)) ? settled(onSent()) : otherwise(),
              ),
            unsure,
          );
        const post = () =>
          slice.request({
            method: 'POST',
            url: `ultimate-team/pvp/${challengeType === 'public' ? 'public-challenges' : 'challenges'}`,
            body: JSON.stringify({ categoryId: getState().app.category, ...invitation }),
            onSuccess: () => settled(onSent()),
            onError: ({ response, message }) => settled(onRefused(response || message)),
            onNoAnswer: () => (then) => {
              then(SET_UNANSWERED());
              then(lookForIt(unsure));
            },
          });

        const { known, isUnanswered } = getState().screens.game[key];
        dispatch(known && !isUnanswered ? post() : lookForIt(post));
      },
  });
}
