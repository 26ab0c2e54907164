import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppSelector } from '@/core/store';

/** Returns a function that logs which step the user has reached. */
export function useLogStep() {
  const userId = useAppSelector(({ auth }) => String(auth.user?.id ?? ''));
  return (name: string) => sendEvent(`Onboarding ${name}`, userId);
}
