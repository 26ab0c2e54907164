import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AppAction } from '@/network/types';

/**
 * `isSending` is false until this instance of the screen has sent something, even if another instance is still
 * sending.
 */
export function useSend(screen: 'CreateTrade' | 'ViewTrade' | 'ViewTransferRequest') {
  const dispatch = useAppDispatch();
  const isAnySending = useAppSelector(({ screens }) => screens.trade[screen].loading > 0);
  const [hasSent, setHasSent] = useState(false);
  return {
    isSending: hasSent && isAnySending,
    send: (action: AppAction) => {
      setHasSent(true);
      dispatch(action);
    },
  };
}
