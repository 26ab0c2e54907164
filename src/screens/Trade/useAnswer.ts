import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AppAction } from '@/network/types';

/** Gives the answer to the trade that a screen shows, and tells whether it is on its way: others may be as well. */
export function useAnswer(screen: 'ViewTrade' | 'ViewTransferRequest') {
  const dispatch = useAppDispatch();
  const isAnyOnItsWay = useAppSelector(({ screens }) => screens.trade[screen].loading > 0);
  const [hasAnswered, setHasAnswered] = useState(false);
  return {
    isAnswering: hasAnswered && isAnyOnItsWay,
    give: (answer: AppAction) => {
      setHasAnswered(true);
      dispatch(answer);
    },
  };
}
