import { noAnswerText } from '@/core/notices/noConnection';
import { addNotification } from '@/core/notices/slice';
import { userItemsChanged } from '@/data/queryHooks';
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

interface Redemption extends CodeRequest {
  /** The card is now the user's. */
  onClaimed: () => void;
  /** It belongs to somebody else, who has been asked for it. */
  onRequested: () => void;
  /** Somebody else's card is asked for. */
  isTransfer?: boolean;
}

const post = (what: 'preview' | 'claim', code: string) => ({
  method: 'POST' as const,
  url: `qr-codes/${what}/${encodeURIComponent(code)}`,
});

const fail =
  ({ signal, onError }: CodeRequest, title: string, subtitle: string | undefined): Thunk =>
  (dispatch) => {
    if (signal.aborted) return;
    dispatch(addNotification({ type: 'error', title, subtitle }));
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
  const title = 'Unable to preview QR code';
  // Dots alone would lead to another path, encoded or not.
  if (/^\.*$/.test(code)) {
    return fail(preview, title, t('notification_noCardCode', 'This is not the code of a card.'));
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
    onError: ({ response }) => fail(preview, title, response),
    onNoAnswer: () => fail(preview, title, noAnswerText()),
  });
}

const UNABLE_TO_REDEEM = 'Unable to redeem QR code';

/** Claims the card of a code. If somebody owns it, that asks them for it. */
export const redeemQRCode = (redemption: Redemption): AppAction =>
  redeemCardSlice.request<QRCodeResult>({
    ...post('claim', redemption.code),
    ...loadingOf(redemption),
    onSuccess: (answer) => succeed(redemption, answer),
    onError: ({ response }) => fail(redemption, UNABLE_TO_REDEEM, response),
    onNoAnswer: () => clearUp(redemption),
    refresh: () => userItemsChanged,
  });

const loadingOf = ({ isTransfer }: Redemption) =>
  isTransfer ? { onLoadStart: () => setSending(true), onLoadEnd: () => setSending(false) } : {};

const succeed =
  ({ signal, onClaimed, onRequested }: Redemption, answer: QRCodeResult): Thunk =>
  (dispatch, getState) => {
    const isClaimed = answer.card.userId === getState().auth.user?.id;
    if (!isClaimed) {
      dispatch(
        addNotification({
          type: 'success',
          title: 'Card transfer request sent',
          subtitle: 'Successfully sent a card transfer request to the owner.',
        }),
      );
    }
    if (signal.aborted) return;
    dispatch(keep(answer));
    if (isClaimed) onClaimed();
    else onRequested();
  };

const lost = (redemption: Redemption) =>
  fail(
    redemption,
    UNABLE_TO_REDEEM,
    t('notification_connectionLostTryAgain', 'The connection was lost. Please try again.'),
  );

/** The answer was lost: the card's owner tells whether it was claimed. */
const clearUp =
  (redemption: Redemption): Thunk =>
  (dispatch, getState) => {
    const { auth, screens } = getState();
    // By now the user may have a card of this template: the claimed one.
    const isNewCardTemplate = screens.nav.RedeemCard.card?.isNewCardTemplate;
    dispatch(
      redeemCardSlice.request<QRCodeResult>({
        ...post('preview', redemption.code),
        ...loadingOf(redemption),
        onSuccess: (answer) => {
          const { userId } = answer.card;
          if (!userId) return lost(redemption);
          const now = { ...answer, card: { ...answer.card, isNewCardTemplate } };
          return userId === auth.user?.id ? succeed(redemption, now) : findRequest(redemption, now);
        },
        onError: () => lost(redemption),
        onNoAnswer: () => lost(redemption),
        refresh: () => userItemsChanged,
      }),
    );
  };

/** Whether the owner has been asked stands among the open trades, the newest first. */
const findRequest =
  (redemption: Redemption, answer: QRCodeResult): Thunk =>
  (dispatch, getState) => {
    const userId = getState().auth.user?.id;
    dispatch(
      redeemCardSlice.request<TradesPage>({
        url: 'trade/',
        query: { status: 'open', page: 1 },
        ...loadingOf(redemption),
        onSuccess: ({ trades }) =>
          trades.some(
            ({ transfer, offeredBy, user1, user2 }) =>
              transfer &&
              offeredBy === userId &&
              [...user1.cards, ...user2.cards].some(({ id }) => id === answer.card.id),
          )
            ? succeed(redemption, answer)
            : lost(redemption),
        onError: () => lost(redemption),
        onNoAnswer: () => lost(redemption),
      }),
    );
  };
