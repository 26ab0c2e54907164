import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Card } from '@/data/records';
import { type Claim, isClaimLost, previewQRCode, redeemQRCode } from './requests';
import { startOver } from './slice';

/** What the page shows: what became of the code's card, that it could be the user's, or that it is somebody else's. */
export type Outcome = Exclude<Claim, 'requested'> | 'preview' | 'transfer';

interface Options {
  code: string;
  isPreview: boolean;
  /** After the user has been told why. */
  onFailure: () => void;
  /** The card's owner has been asked for it. */
  onRequested: () => void;
}

/** Looks a code up, and claims its card if nobody has it yet. */
export function useRedemption({ code, isPreview, onFailure, onRequested }: Options) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const [outcome, setOutcome] = useState<Outcome>();
  const stay = useRef(new AbortController());

  const redeem = () => {
    const { signal } = stay.current;
    const onDone = (claim: Claim) => (claim === 'requested' ? onRequested() : setOutcome(claim));
    dispatch(redeemQRCode({ code, signal, onDone, onError: onFailure }));
  };
  const decide = async ({ userId: ownerId }: Card) => {
    if (ownerId && ownerId !== userId) setOutcome('transfer');
    // The user's by an earlier claim whose answer was lost is news.
    else if (ownerId && !(await isClaimLost(ownerId, code))) setOutcome('owned');
    else if (isPreview && !ownerId) setOutcome('preview');
    else redeem();
  };
  const begin = useEffectEvent((signal: AbortSignal) => {
    dispatch(startOver());
    dispatch(previewQRCode({ code, signal, onSuccess: decide, onError: onFailure }));
  });
  useEffect(() => {
    const controller = new AbortController();
    stay.current = controller;
    begin(controller.signal);
    return () => controller.abort();
  }, []);

  return { outcome, requestTransfer: redeem };
}
