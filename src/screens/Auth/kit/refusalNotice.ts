import { addNotification } from '@/core/toasts/slice';
import type { ApiError } from '@/network/ApiError';

/** For requests whose screen has no place for errors: tells a refusal in the service's own words. */
export const refusalToast = (title: string, { response }: ApiError) =>
  addNotification({ type: 'error', title, subtitle: response });
