import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import type { Order } from '@/core/orders/order';
import { sendOrder } from '@/core/orders/sendOrder';
import type { Ask } from '@/core/slices/ask';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { queryClient } from '@/data/queryClient';
import { userRostersKey } from '@/data/queryHooks';
import type { Challenge } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { type Before, isNew, snapshotBefore } from '../snapshotBefore';
import { type Kind, readAccepted, readOpen } from './readChallenges';

declare module '@/core/state' {
  interface ScreenStates {
    'game/ConfirmSendChallenge': ScreenSlice;
    'game/ConfirmOpenBattle': ScreenSlice;
  }
}

interface Invitation {
  rosterId: number;
  /** Exactly two. */
  bannedMapIds: readonly number[];
  message: string;
  /** The challenged user and their roster. Absent for an open battle. */
  userId?: number;
  enemyRosterId?: number;
}

/**
 * Saved to recognize a sent invitation later. Includes all of its details, because the next invitation may differ only
 * in its banned maps or message.
 */
interface Sent extends Before {
  invitation: Invitation;
}

interface InvitationOptions extends Pick<Order, 'failedTitle' | 'onFailed'> {
  /**
   * `earlier`: a text for the user if their last invitation had gone through after all, so that nothing new was sent.
   */
  onSent: (earlier?: string) => AppAction;
}

const sortedText = (ids: readonly number[]) => [...ids].sort((one, other) => one - other).join();

const isChallengeFrom = (
  invitation: Invitation,
  { user2, user1Roster, user2Roster, user1BannedMapIds }: Challenge,
): boolean =>
  (invitation.userId === undefined || invitation.userId === user2?.id) &&
  (invitation.enemyRosterId === undefined || invitation.enemyRosterId === user2Roster?.id) &&
  invitation.rosterId === user1Roster.id &&
  (user1BannedMapIds === undefined || sortedText(invitation.bannedMapIds) === sortedText(user1BannedMapIds));

interface Options {
  key: 'ConfirmSendChallenge' | 'ConfirmOpenBattle';
  challengeType: 'private' | 'public';
}

/** For the screens that send a challenge or offer an open battle. */
export function createInvitationSlice({ key, challengeType }: Options) {
  const slice = createScreenSlice({ name: `nuvramobile/screens/game/${key}`, initialState, reducers: {} });

  /**
   * The user's open invitations, and accepted ones whose result they haven't seen; undefined if they can't be loaded.
   */
  const readSent = async (ask: Ask, kind: Kind): Promise<Challenge[] | undefined> => {
    // Load the lists one after the other. With parallel requests, an invitation that is accepted just then could be
    // missing from both, and later be mistaken for the new one.
    const open = await readOpen(ask, kind);
    const accepted = open && (await readAccepted(ask, kind));
    return accepted && [...open, ...accepted];
  };

  return Object.assign(slice, {
    invite:
      (invitation: Invitation, { onSent, ...options }: InvitationOptions): Thunk =>
      (dispatch, getState) => {
        const categoryId = getState().app.category;
        const { userId, rosterId, enemyRosterId } = invitation;
        const kind = { categoryId, challengeType, sent: true };
        dispatch(
          sendOrder<undefined, Sent>({
            ...options,
            slice,
            kind: challengeType === 'private' ? 'send challenge' : 'offer open battle',
            name: `${challengeType} challenge: ${[userId, rosterId, enemyRosterId].join()}`,
            snapshot: async (ask) => {
              const before = await snapshotBefore(ask, (read) => readSent(read, kind));
              return before && { invitation, ...before };
            },
            request: {
              method: 'POST',
              url: `ultimate-team/pvp/${challengeType === 'public' ? 'public-challenges' : 'challenges'}`,
              body: JSON.stringify({ categoryId, ...invitation }),
            },
            reconcile: async (ask, sent) => {
              const isSent = (one: Challenge) => isNew(sent, one) && isChallengeFrom(sent.invitation, one);
              // Load the lists one after the other. With parallel requests, an invitation that is accepted just then
              // could be missing from both.
              for (const read of [readOpen, readAccepted]) {
                const present = await read(ask, kind);
                if (!present) return UNKNOWN;
                // Without the list of earlier invitations (`known`), the invitation found here may be an earlier one.
                if (present.some(isSent)) return sent.known ? done() : UNKNOWN;
              }
              return NOT_DONE;
            },
            onDone: (_, sent, found) => {
              const isEarlier =
                found === 'earlier' || JSON.stringify(sent.invitation) !== JSON.stringify(invitation);
              return onSent(isEarlier ? earlierText() : undefined);
            },
            // The service may have refused because the user has changed the roster on another phone.
            refresh: () => void queryClient.invalidateQueries({ queryKey: userRostersKey() }),
          }),
        );
      },
  });
}

const earlierText = () =>
  t(
    'notification_lastInvitationArrived',
    'Your earlier one had already gone through, so we didn’t send another.',
  );
