import { useEffect } from 'react';
import { useAppSelector } from '@/core/store';
import { prepareScreens, screen, showOverlay } from '@/navigation/navigator';

/** Opens the overlay with the toasts when there is one to show. The overlay closes itself. */
export function NotificationTrigger() {
  const hasToasts = useAppSelector(({ notifications }) => notifications.length > 0);

  // Load the overlay's code now: the first toast may say "No connection", and then the code couldn't be loaded.
  useEffect(() => prepareScreens(['nuvra.nav.screens.Notifications']), []);

  useEffect(() => {
    if (!hasToasts) return;
    const options = { background: 'transparent', topBar: { visible: false } };
    showOverlay({ screen: screen('nuvra.nav.screens.Notifications', {}, { options }), passTouches: true });
  }, [hasToasts]);

  return null;
}
