import { done, NOT_DONE, UNKNOWN } from '@/core/orders/finding';
import { pendingOrders } from '@/core/orders/pendingOrders';
import { sendOrder } from '@/core/orders/sendOrder';
import { type Ask, askAllPages, dataOf } from '@/core/slices/ask';
import { noResponseText } from '@/core/toasts/noConnection';
import { addNotification } from '@/core/toasts/slice';
import type { Card, QRCodeResult, TradesPage, User } from '@/data/records';
import type { AppAction, Thunk } from '@/network/types';
import { t } from '@/translations/t';
import { redeemCardSlice, setCard, setCardTemplateUuid, setSending, setUser } from './slice';

interface CodeRequest {
  code: string;
  /** Aborted when the screen closes. */
  signal: AbortSignal;
  onError: () => void;
}

interface Preview extends CodeRequest {
  onSuccess: (card: Card) => void;
}

/**
 * The outcome of claiming the card that belongs to a QR code.
 * - 'claimed': the user has received the card.
 * - 'owned': the user already had the card.
 * - 'requested': another user owns the card, and has been asked for it.
 * - 'outrun': another user claimed the card first, and has been asked for it.
 */
export type Claim = 'claimed' | 'owned' | 'requested' | 'outrun';

interface Redemption extends CodeRequest {
  onDone: (claim: Claim) => void;
}

/** What was known about the card before the claim. */
interface Before {
  /** Whether this is the user's first card of its template. Looking up the code after the claim doesn't show this. */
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

const saveResult =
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

export function previewQRCode(preview: Preview): AppAction {
  const { code, signal, onSuccess } = preview;
  // An empty code, "." and ".." would change the path of the URL, even if they are encoded.
  if (/^\.*$/.test(code)) {
    return previewFailed(preview, t('notification_noCardCode', 'This code isn’t for a card.'));
  }
  return redeemCardSlice.request<QRCodeResult>({
    ...post('preview', code),
    onSuccess: (result) => (dispatch) => {
      if (signal.aborted) return;
      const { card } = result;
      dispatch(saveResult(result));
      onSuccess(card);
      if (card.userId) dispatch(fetchCardOwner(card.userId, signal));
    },
    onError: ({ response }) => previewFailed(preview, response),
    onNoResponse: () => previewFailed(preview, noResponseText()),
  });
}

const claimOf = (code: string) => `card of code ${code}`;

export const isClaimPending = async (userId: number, code: string) =>
  (await pendingOrders.find(`${userId}: ${claimOf(code)}`)) !== undefined;

/** If the card belongs to another user, this asks them for it. */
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
        kind: 'redeem code',
        name: claimOf(code),
        snapshot: { isNewCardTemplate, ownerId },
        request: post('claim', code),
        // The service also refuses if the user has already claimed the card on another phone.
        reconcilesWhenRefused: true,
        reconcile: async (ask, before, isRefused) => {
          const result = dataOf(await ask<QRCodeResult>(post('preview', code)));
          if (!result) return UNKNOWN;
          const { card } = result;
          const isOwn = await hasBecomeOwn(ask, card, userId);
          if (isOwn === undefined) return UNKNOWN;
          if (isRefused) return isOwn ? done({ ...result, isFromBefore: true }) : NOT_DONE;
          const isDone = isOwn || (await hasRequested(ask, card, userId));
          if (isDone === undefined) return UNKNOWN;
          if (!isDone) return NOT_DONE;
          return done({ ...result, card: { ...card, isNewCardTemplate: before.isNewCardTemplate } });
        },
        onDone:
          ({ isFromBefore, ...result }, { ownerId: ownerBefore }) =>
          (dispatch) => {
            const ownerId = result.card.userId || ownerBefore || userId;
            const isOwn = ownerId === userId;
            const claim = isOwn ? ownClaim(isFromBefore) : othersClaim(ownerBefore);
            if (claim === 'requested' || (claim === 'outrun' && signal.aborted)) dispatch(requestSent());
            if (claim === 'claimed' && signal.aborted) dispatch(redeemed());
            if (signal.aborted) return;
            dispatch(setSending(false));
            dispatch(saveResult(result));
            if (claim === 'outrun') dispatch(fetchCardOwner(ownerId, signal));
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

/**
 * Whether the card now belongs to the user. If the response names no owner, this looks among the user's cards. Returns
 * undefined if they can't be loaded.
 */
async function hasBecomeOwn(ask: Ask, card: Card, userId: number): Promise<boolean | undefined> {
  if (card.userId) return card.userId === userId;
  const url = `cards/owned/${card.cardTemplateId}/users/${userId}`;
  return dataOf(await ask<{ cards: Card[] }>({ url }))?.cards.some(({ id }) => id === card.id);
}

/** Whether the user has asked the card's owner for it. Returns undefined if the open trades can't be loaded. */
async function hasRequested(ask: Ask, { id: cardId }: Card, userId: number): Promise<boolean | undefined> {
  const question = { url: 'trade/', query: { status: 'open' } };
  const open = await askAllPages(ask, question, ({ trades }: TradesPage) => trades);
  return open?.some(
    ({ transfer, offeredBy, user1, user2 }) =>
      transfer && offeredBy === userId && [...user1.cards, ...user2.cards].some(({ id }) => id === cardId),
  );
}
