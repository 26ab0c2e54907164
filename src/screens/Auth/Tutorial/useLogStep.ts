/*
 * Prefixes event names with "Onboarding" and sends them with the current user's ID as a string.
 */
import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppSelector } from '@/core/store';

export function useLogStep() {
  const userId = useAppSelector(({ auth }) => String(auth.user?.id ?? ''));
  return (name: string) => sendEvent(`Onboarding ${name}`, userId);
}
