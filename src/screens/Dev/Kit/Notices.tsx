import { PillButton } from '@/components/ui/PillButton';
import { NotificationTrigger } from '@/core/notices/NotificationTrigger';
import { addNotification, type NotificationItem } from '@/core/notices/slice';
import { useAppDispatch } from '@/core/store';

const EXAMPLES: Record<string, Partial<NotificationItem>> = {
  'A NOTICE': { title: 'Code copied', subtitle: 'Send it to your friends.' },
  SUCCESS: { type: 'success', title: 'Offer sent', subtitle: 'You hear of it when the seller has answered.' },
  ERROR: { type: 'error', title: 'No connection', subtitle: 'Check your connection and try again.' },
  STICKY: { sticky: true, title: 'Notifications are off', subtitle: 'This one stays until it is pressed.' },
};

/** Each button raises one at the top of the screen. */
export function Notices() {
  const dispatch = useAppDispatch();
  return (
    <>
      <NotificationTrigger />
      {Object.entries(EXAMPLES).map(([label, notice]) => (
        <PillButton key={label} label={label} onPress={() => dispatch(addNotification(notice))} />
      ))}
    </>
  );
}
