import { addNotification } from '@/core/toasts/slice';
import type { ApiError } from '@/network/ApiError';

/** Shows the service's reason for a refusal, for screens that can't show errors themselves. */
export const refusalToast = (title: string, { response }: ApiError) =>
  addNotification({ type: 'error', title, subtitle: response });
