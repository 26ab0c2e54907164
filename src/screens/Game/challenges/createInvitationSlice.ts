import type { Ask } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import type { Order } from '@/core/slices/order';
import { sendOrder } from '@/core/slices/sendOrder';
import { queryClient } from '@/data/queryClient';
import { userRostersKey } from '@/data/queryHooks';
import type { Challenge } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { type Before, isNew, noteBefore } from '../before';
import { type Kind, readAccepted, readOpen } from './readChallenges';

declare module '@/core/state' {
  interface ScreenStates {
    'game/ConfirmSendChallenge': ScreenSlice;
    'game/ConfirmOpenBattle': ScreenSlice;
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

/** What is kept of one: the next that is sent for the same match may have other bans or words. */
interface Sent extends Before {
  invitation: Invitation;
}

interface Outcome extends Pick<Order<unknown>, 'failedTitle' | 'onFailed'> {
  /** `earlier`: what to say instead when the last one had arrived, and nothing new was sent. */
  onSent: (earlier?: string) => AppAction;
}

const inOrder = (ids: readonly number[]) => [...ids].sort((one, other) => one - other).join();

const isOf = (
  invitation: Invitation,
  { user2, user1Roster, user2Roster, user1BannedMapIds }: Challenge,
): boolean =>
  (invitation.userId === undefined || invitation.userId === user2?.id) &&
  (invitation.enemyRosterId === undefined || invitation.enemyRosterId === user2Roster?.id) &&
  invitation.rosterId === user1Roster.id &&
  (user1BannedMapIds === undefined || inOrder(invitation.bannedMapIds) === inOrder(user1BannedMapIds));

interface Options {
  /** The key of the screen whose state this is. */
  key: 'ConfirmSendChallenge' | 'ConfirmOpenBattle';
  /** To one user, or to everybody. */
  challengeType: 'private' | 'public';
}

/** The state of a screen that invites to a match, and the sending. */
export function createInvitationSlice({ key, challengeType }: Options) {
  const slice = createScreenSlice({ name: `nuvramobile/screens/game/${key}`, initialState, reducers: {} });

  /** The user's, whether somebody has accepted them or not; nothing when they can't be read. */
  const readSent = async (ask: Ask, kind: Kind): Promise<Challenge[] | undefined> => {
    const [open, accepted] = await Promise.all([readOpen(ask, kind), readAccepted(ask, kind)]);
    return open && accepted && [...open, ...accepted];
  };

  return Object.assign(slice, {
    invite:
      (invitation: Invitation, { onSent, ...outcome }: Outcome): Thunk =>
      (dispatch, getState) => {
        const categoryId = getState().app.category;
        const { userId, rosterId, enemyRosterId } = invitation;
        const kind = { categoryId, challengeType, sent: true };
        dispatch(
          sendOrder<unknown, Sent>({
            ...outcome,
            slice,
            name: `${challengeType} challenge: ${[userId, rosterId, enemyRosterId].join()}`,
            note: async (ask) => {
              const before = await noteBefore(ask, (heard) => readSent(heard, kind));
              return before && { invitation, ...before };
            },
            request: {
              method: 'POST',
              url: `ultimate-team/pvp/${challengeType === 'public' ? 'public-challenges' : 'challenges'}`,
              body: JSON.stringify({ categoryId, ...invitation }),
            },
            findOut: async (ask, sent) => {
              const isSent = (one: Challenge) => isNew(sent, one) && isOf(sent.invitation, one);
              // Not at once: one that is accepted meanwhile might be in neither.
              for (const read of [readOpen, readAccepted]) {
                const present = await read(ask, kind);
                if (!present) return undefined;
                // By its time alone it may as well be the one before.
                if (present.some(isSent)) return sent.known ? true : undefined;
              }
              return false;
            },
            onDone: (_, __, found) => onSent(found === 'earlier' ? earlierText() : undefined),
            // The roster may have been changed on another phone.
            refresh: () => void queryClient.invalidateQueries({ queryKey: userRostersKey() }),
          }),
        );
      },
  });
}

const earlierText = () =>
  t('notification_lastInvitationArrived', 'It’s your earlier one, not the one you just set up.');
