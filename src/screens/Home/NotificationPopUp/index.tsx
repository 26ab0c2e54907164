/*
 * Asks whether the user wants notifications. Either button stores the answer, passes the choice on
 * to `setNotifications` and then closes the overlay.
 */
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { useAppDispatch } from '@/core/store';
import { dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { storage } from '@/platform/storage';
import { setNotifications } from '@/screens/Nav/shared';
import { ANSWERED_KEY } from '../Home/usePushPermission';

export default function NotificationPopUp({
  componentId,
}: ShownScreenProps<'nuvra.home.screens.NotificationPopUp'>) {
  const dispatch = useAppDispatch();

  async function answer(isWanted: boolean) {
    // Waits for both writes, so that the pop-up doesn't close before the answer is stored; without
    // the first entry, it would open again at the next start. The choice itself is kept as the
    // text `true` or `false`.
    await Promise.all([
      storage.setItem(ANSWERED_KEY, 'true'),
      storage.setItem('check:togglePermission', String(isWanted)),
    ]);
    dispatch(setNotifications(isWanted));
    dismissOverlay(componentId);
  }

  return (
    <BottomActionSheet
      title="Notification Permission"
      message="Would you like us to notify you if you receive a trade offer, a Zarn challenge or if one of your items sells on the market?"
      actions={[
        { label: 'No', handlePress: () => void answer(false) },
        { label: 'Yes', primary: true, handlePress: () => void answer(true) },
      ]}
    />
  );
}
