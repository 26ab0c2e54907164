import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch } from '@/core/store';
import { NotificationTrigger } from '@/core/toasts/NotificationTrigger';
import { addNotification, type NotificationItem } from '@/core/toasts/slice';

const EXAMPLES: Record<string, Partial<NotificationItem>> = {
  NEUTRAL: { title: 'Code copied', subtitle: 'Send it to your friends.' },
  SUCCESS: { type: 'success', title: 'Offer sent', subtitle: 'We’ll let you know when the seller responds.' },
  ERROR: { type: 'error', title: 'No connection', subtitle: 'Check your connection and try again.' },
  STICKY: { sticky: true, title: 'Notifications are off', subtitle: 'This one stays until it is pressed.' },
};

export function Toasts() {
  const dispatch = useAppDispatch();
  return (
    <>
      <NotificationTrigger />
      {Object.entries(EXAMPLES).map(([label, toast]) => (
        <PillButton key={label} label={label} onPress={() => dispatch(addNotification(toast))} />
      ))}
    </>
  );
}
