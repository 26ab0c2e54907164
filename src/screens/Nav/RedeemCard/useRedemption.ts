import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Card } from '@/data/records';
import { previewQRCode, redeemQRCode } from './requests';
import { startOver } from './slice';

/** What became of a code: the card is the user's now, could be, was before, or is somebody else's. */
export type Outcome = 'claimed' | 'preview' | 'owned' | 'transfer';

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
    const onClaimed = () => setOutcome('claimed');
    dispatch(redeemQRCode({ code, signal, onClaimed, onRequested, onError: onFailure }));
  };
  const decide = (card: Card) => {
    if (card.userId) setOutcome(card.userId === userId ? 'owned' : 'transfer');
    else if (isPreview) setOutcome('preview');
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
