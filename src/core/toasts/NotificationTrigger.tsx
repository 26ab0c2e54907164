import { useEffect } from 'react';
import { useAppSelector } from '@/core/store';
import { prepareScreens, screen, showOverlay } from '@/navigation/navigator';

/** Opens the notices' overlay whenever there is something to show; the overlay closes itself. */
export function NotificationTrigger() {
  const hasNotices = useAppSelector(({ notifications }) => notifications.length > 0);

  // Ahead: the first notice is mostly that there is no connection, and then a browser couldn't load its code.
  useEffect(() => prepareScreens(['nuvra.nav.screens.Notifications']), []);

  useEffect(() => {
    if (!hasNotices) return;
    const options = { background: 'transparent', topBar: { visible: false } };
    showOverlay({ screen: screen('nuvra.nav.screens.Notifications', {}, { options }), passTouches: true });
  }, [hasNotices]);

  return null;
}
