import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AppAction } from '@/network/types';

/** Sends the offer of a screen, or its answer to one, and tells whether that is on its way: others may be as well. */
export function useOwnSending(screen: 'CreateTrade' | 'ViewTrade' | 'ViewTransferRequest') {
  const dispatch = useAppDispatch();
  const isAnyOnItsWay = useAppSelector(({ screens }) => screens.trade[screen].loading > 0);
  const [hasSent, setHasSent] = useState(false);
  return {
    isSending: hasSent && isAnyOnItsWay,
    send: (action: AppAction) => {
      setHasSent(true);
      dispatch(action);
    },
  };
}
