import { type Ask, askForAll, dataOf } from '@/core/slices/ask';
import { lostOrders } from '@/core/slices/lostOrders';
import { sendOrder } from '@/core/slices/sendOrder';
import { noResponseText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { Card, QRCodeResult, TradesPage, User } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { redeemCardSlice, setCard, setCardTemplateUuid, setSending, setUser } from './slice';

interface CodeRequest {
  code: string;
  /** Once it is aborted, nobody waits for the answer any more. */
  signal: AbortSignal;
  onError: () => void;
}

interface Preview extends CodeRequest {
  onSuccess: (card: Card) => void;
}

/**
 * What became of a code's card: it is the user's now, or was before. Or it is somebody else's, who has been asked for
 * it: as the user wished, or because they were faster.
 */
export type Claim = 'claimed' | 'owned' | 'requested' | 'outrun';

interface Redemption extends CodeRequest {
  onDone: (claim: Claim) => void;
}

/** What was known of a card before it was claimed. */
interface Before {
  /** Once it is claimed, the user has a card of this template. */
  isNewCardTemplate?: boolean;
  ownerId?: number;
}

const post = (what: 'preview' | 'claim', code: string) => ({
  method: 'POST' as const,
  url: `qr-codes/${what}/${encodeURIComponent(code)}`,
});

const previewFailed =
  ({ signal, onError }: CodeRequest, subtitle: string): Thunk =>
  (dispatch) => {
    if (signal.aborted) return;
    dispatch(addNotification({ type: 'error', title: 'Unable to preview QR code', subtitle }));
    onError();
  };

const keep =
  ({ card, cardTemplate }: QRCodeResult): Thunk =>
  (dispatch) => {
    dispatch(setCard(card));
    dispatch(setCardTemplateUuid(cardTemplate?.uuid));
  };

const fetchCardOwner = (userId: number, signal: AbortSignal): AppAction =>
  redeemCardSlice.request<{ user: User }>({
    url: `users/user/${userId}`,
    onSuccess: ({ user }) => (signal.aborted ? undefined : setUser(user)),
  });

/** Asks which card a code stands for, and whose it is. */
export function previewQRCode(preview: Preview): AppAction {
  const { code, signal, onSuccess } = preview;
  // Dots alone would lead to another path, encoded or not.
  if (/^\.*$/.test(code)) {
    return previewFailed(preview, t('notification_noCardCode', 'This code isn’t for a card.'));
  }
  return redeemCardSlice.request<QRCodeResult>({
    ...post('preview', code),
    onSuccess: (answer) => (dispatch) => {
      if (signal.aborted) return;
      const { card } = answer;
      dispatch(keep(answer));
      onSuccess(card);
      if (card.userId) dispatch(fetchCardOwner(card.userId, signal));
    },
    onError: ({ response }) => previewFailed(preview, response),
    onNoResponse: () => previewFailed(preview, noResponseText()),
  });
}

const claimOf = (code: string) => `card of code ${code}`;

/** Whether nobody knows yet what became of the user's claim. */
export const isClaimLost = async (userId: number, code: string) =>
  (await lostOrders.find(`${userId}: ${claimOf(code)}`)) !== undefined;

/** Claims the card of a code. If somebody owns it, that asks them for it. */
export const redeemQRCode =
  ({ code, signal, onDone, onError }: Redemption): Thunk =>
  (dispatch, getState) => {
    const { auth, screens } = getState();
    const userId = auth.user?.id ?? 0;
    const { isNewCardTemplate, userId: ownerId } = screens.nav.RedeemCard.card ?? {};

    dispatch(setSending(true));
    dispatch(
      sendOrder<QRCodeResult & { isFromBefore?: boolean }, Before>({
        slice: redeemCardSlice,
        name: claimOf(code),
        note: { isNewCardTemplate, ownerId },
        request: post('claim', code),
        // Another phone of the user's may have claimed it.
        looksWhenRefused: true,
        findOut: async (ask, before, isRefused) => {
          const answer = dataOf(await ask<QRCodeResult>(post('preview', code)));
          if (!answer) return undefined;
          const { card } = answer;
          const isOwn = await hasBecomeOwn(ask, card, userId);
          if (isRefused) return isOwn && { ...answer, isFromBefore: true };
          const isDone = isOwn === false ? await hasRequested(ask, card, userId) : isOwn;
          return isDone && { ...answer, card: { ...card, isNewCardTemplate: before.isNewCardTemplate } };
        },
        onDone:
          ({ isFromBefore, ...answer }, { ownerId: ownerBefore }) =>
          (then) => {
            const ownerId = answer.card.userId || ownerBefore || userId;
            const isOwn = ownerId === userId;
            const claim = isOwn ? ownClaim(isFromBefore) : othersClaim(ownerBefore);
            if (claim === 'requested' || (claim === 'outrun' && signal.aborted)) then(requestSent());
            if (claim === 'claimed' && signal.aborted) then(redeemed());
            if (signal.aborted) return;
            then(setSending(false));
            then(keep(answer));
            if (claim === 'outrun') then(fetchCardOwner(ownerId, signal));
            onDone(claim);
          },
        failedTitle: 'Unable to redeem QR code',
        onFailed: () => {
          if (signal.aborted) return;
          dispatch(setSending(false));
          onError();
        },
      }),
    );
  };

const ownClaim = (isFromBefore = false): Claim => (isFromBefore ? 'owned' : 'claimed');
const othersClaim = (ownerBefore: number | undefined): Claim => (ownerBefore ? 'requested' : 'outrun');

const requestSent = () =>
  addNotification({
    type: 'success',
    title: 'Card transfer request sent',
    subtitle: 'Successfully sent a card transfer request to the owner.',
  });

const redeemed = () =>
  addNotification({
    type: 'success',
    title: t('noticiation_redeemSuccess', 'Redeem Success'),
    subtitle: t('notification_itemSuccessfullyRedeemed', 'Item has been successfully redeemed!'),
  });

/** An answer may name no owner: then the user's cards of the same template tell. */
async function hasBecomeOwn(ask: Ask, card: Card, userId: number): Promise<boolean | undefined> {
  if (card.userId) return card.userId === userId;
  const url = `cards/owned/${card.cardTemplateId}/users/${userId}`;
  return dataOf(await ask<{ cards: Card[] }>({ url }))?.cards.some(({ id }) => id === card.id);
}

/** Whether a card's owner has been asked for it stands among the open trades. */
async function hasRequested(ask: Ask, { id: cardId }: Card, userId: number): Promise<boolean | undefined> {
  const question = { url: 'trade/', query: { status: 'open' } };
  const open = await askForAll(ask, question, ({ trades }: TradesPage) => trades);
  return open?.some(
    ({ transfer, offeredBy, user1, user2 }) =>
      transfer && offeredBy === userId && [...user1.cards, ...user2.cards].some(({ id }) => id === cardId),
  );
}
