import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Card } from '@/data/records';
import { type Claim, isClaimPending, previewQRCode, redeemQRCode } from './requests';
import { startOver } from './slice';

/** What the screen shows: the result of the claim, a card that the user could claim, or another user's card. */
export type Outcome = Exclude<Claim, 'requested'> | 'preview' | 'transfer';

interface Options {
  code: string;
  isPreview: boolean;
  /** Called after a toast has explained the failure. */
  onFailure: () => void;
  /** Called if the card already had another owner, who has now been asked for it. */
  onRequested: () => void;
}

/** Looks up a code. If its card has no owner yet, claims the card, unless `isPreview` is set. */
export function useRedemption({ code, isPreview, onFailure, onRequested }: Options) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [outcome, setOutcome] = useState<Outcome>();
  const currentController = useRef(new AbortController());

  const redeem = () => {
    const { signal } = currentController.current;
    const onDone = (claim: Claim) => (claim === 'requested' ? onRequested() : setOutcome(claim));
    dispatch(redeemQRCode({ code, signal, onDone, onError: onFailure }));
  };
  const decide = async ({ userId: ownerId }: Card) => {
    if (ownerId && ownerId !== userId) setOutcome('transfer');
    // The user owns the card. If the response to their claim was lost, `redeem` checks whether the claim went through.
    else if (ownerId && !(await isClaimPending(ownerId, code))) setOutcome('owned');
    else if (isPreview && !ownerId) setOutcome('preview');
    else redeem();
  };
  const begin = useEffectEvent((signal: AbortSignal) => {
    dispatch(startOver());
    dispatch(previewQRCode({ code, signal, onSuccess: decide, onError: onFailure }));
  });
  useEffect(() => {
    const controller = new AbortController();
    currentController.current = controller;
    begin(controller.signal);
    return () => controller.abort();
  }, []);

  return { outcome, requestTransfer: redeem };
}
