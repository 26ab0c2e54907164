import { sendEvent } from '@/core/analytics/sendEvent';
import type { Thunk } from '@/network/types';

/** Sends an analytics event with the user's id. */
export const track =
  (name: string, data: Record<string, unknown> = {}): Thunk =>
  (_, getState) =>
    sendEvent(name, { userId: getState().auth.user?.id, ...data });
