import { addNotification } from '@/core/notices/slice';
import type { ApiError } from '@/network/ApiError';

/** For requests whose screen has no place for errors: tells a refusal in the service's own words. */
export const refusalNotice = (title: string, { response }: ApiError) =>
  addNotification({ type: 'error', title, subtitle: response });
