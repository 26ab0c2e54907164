/*
 * Turns an API error into an error notification, with its response as the subtitle.
 */
import { addNotification } from '@/core/toasts/slice';
import type { ApiError } from '@/network/ApiError';

export const refusalToast = (title: string, { response }: ApiError) =>
  addNotification({ type: 'error', title, subtitle: response });
