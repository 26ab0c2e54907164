import type { PayloadAction } from '@reduxjs/toolkit';
import { type Ask, askForAll, askThrough, dataOf } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { userItemsChanged } from '@/data/queryHooks';
import type { Challenge } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Thunk } from '@/network/types';
import { MINUTE } from '@/platform/time';
import { t } from '@/translations/t';
import { isMadeSince } from '../isMadeSince';

/** `loading` counts what is under way of an invitation: while there is anything, no other is sent. */
interface InvitationState extends ScreenSlice {
  /**
   * The invitations, by id, that there were before: how the new one is told from them. Absent when they couldn't be
   * read; then its time tells.
   */
  known?: number[];
  /** When one was sent that got no answer. It may have arrived, so it is looked for before it is sent again. */
  unansweredAt?: number;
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

const start: InvitationState = { ...initialState };

/** Whoever asks for the same match later than that wants another one. */
const SAME_WISH = 10 * MINUTE;

const inOrder = (ids: readonly number[]) => [...ids].sort((one, other) => one - other).join();

const isOf = (
  invitation: Invitation,
  { user2, user1Roster, user2Roster, user1BannedMapIds }: Challenge,
): boolean =>
  (invitation.userId === undefined || invitation.userId === user2?.id) &&
  (invitation.enemyRosterId === undefined || invitation.enemyRosterId === user2Roster?.id) &&
  invitation.rosterId === user1Roster.id &&
  (user1BannedMapIds === undefined || inOrder(invitation.bannedMapIds) === inOrder(user1BannedMapIds));

const safeToRepeat = () =>
  t('notification_challengeSafeToRepeat', 'The connection was lost. Try again: nothing is sent twice.');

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
      SET_UNANSWERED: (state, { payload }: PayloadAction<number | undefined>) => ({
        ...state,
        unansweredAt: payload,
      }),
      START_ANEW: (state) => ({ ...state, known: undefined, unansweredAt: undefined }),
    },
  });
  const { SET_KNOWN, SET_UNANSWERED, START_ANEW } = slice.actions;

  /** The user's open ones, and the newest of those that somebody has accepted; nothing when they can't be read. */
  const readSent = async (ask: Ask, categoryId: number): Promise<Challenge[] | undefined> => {
    const url = 'ultimate-team/pvp/challenges';
    const query = { categoryId, challengeType, sent: true, includeExpired: false };
    type Answer = { challenges: Challenge[] };
    const open = await askForAll(
      ask,
      { url, query: { ...query, status: 'open' } },
      ({ challenges }: Answer) => challenges,
    );
    if (!open) return undefined;
    const newest = { ...query, status: 'accepted', seen: false, page: 1 };
    const accepted = dataOf(await ask<Answer>({ url, query: newest }));
    return accepted && [...open, ...recordsOf(accepted.challenges)];
  };

  return Object.assign(slice, {
    /** To be called when the screen opens. */
    prepare: (): Thunk => async (dispatch, getState) => {
      const read = () => getState().screens.game[key];
      // What became of the last one remains to be seen.
      if (Date.now() - (read().unansweredAt ?? 0) < SAME_WISH) return;
      dispatch(START_ANEW());
      // Not through the slice: that would show a loader.
      const ask = askThrough({ request: apiRequest }, dispatch);
      const sent = await readSent(ask, getState().app.category);
      // Too late: the new one may be among them.
      const { loading, unansweredAt } = read();
      if (sent && loading === 0 && !unansweredAt) dispatch(SET_KNOWN(sent.map(({ id }) => id)));
    },

    invite:
      (invitation: Invitation, { onSent, onRefused, onUnsure }: Outcome): Thunk =>
      async (dispatch, getState) => {
        const ask = askThrough(slice, dispatch);
        const { known, unansweredAt } = getState().screens.game[key];
        const sentAt = unansweredAt ?? Date.now();
        const isNew = (one: Challenge) => (known ? !known.includes(one.id) : isMadeSince(sentAt, one));
        const find = async () =>
          (await readSent(ask, getState().app.category))?.some((one) => isNew(one) && isOf(invitation, one));

        let isSent = unansweredAt ? await find() : false;
        if (isSent === false) {
          const reply = await ask({
            method: 'POST',
            url: `ultimate-team/pvp/${challengeType === 'public' ? 'public-challenges' : 'challenges'}`,
            body: JSON.stringify({ categoryId: getState().app.category, ...invitation }),
          });
          dispatch(SET_UNANSWERED('lost' in reply ? sentAt : undefined));
          if ('refusal' in reply) {
            dispatch(onRefused(reply.refusal));
            // The roster may have been changed on another phone.
            userItemsChanged();
            return;
          }
          isSent = 'data' in reply || (await find());
        }
        if (isSent) dispatch(START_ANEW());
        dispatch(isSent ? onSent() : onUnsure(safeToRepeat()));
      },
  });
}
