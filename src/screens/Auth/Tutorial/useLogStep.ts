import { sendEvent } from '@/core/analytics/sendEvent';
import { useAppSelector } from '@/core/store';

/** Logs how far the user has come. */
export function useLogStep() {
  const userId = useAppSelector(({ auth }) => String(auth.user?.id ?? ''));
  return (name: string) => sendEvent(`Onboarding ${name}`, userId);
}
