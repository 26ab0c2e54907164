import { useEffect } from 'react';
import { dismissAllModals, onTopBarButtonPressed } from '@/navigation/navigator';

/**
 * Runs `handler` when a top-bar button with this id is pressed, on whatever screen it stands. The
 * screen's first id and handler stay in force as long as it is mounted.
 */
export function useCloseModal(buttonId = 'closeModal', handler: () => void = dismissAllModals): void {
  useEffect(
    () =>
      onTopBarButtonPressed((event) => {
        if (event.buttonId === buttonId) handler();
      }),
    [],
  );
}
