import { useEffect } from 'react';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import { type LevelledCard, tellLostLevel } from './levelOrder';

/** Closes the question whether to buy a card's next level once a lost order turns out to have bought it. */
export function useLostLevel(componentId: string, card: LevelledCard | undefined, isSending: boolean): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (card && !isSending) dispatch(tellLostLevel(card, () => dismissOverlay(componentId)));
  }, [card, isSending, componentId, dispatch]);
}
