import { sendEvent } from '@/core/analytics/sendEvent';
import type { Thunk } from '@/network/types';

/** Tells the analytics what the signed-in user does in crafting. */
export const track =
  (name: string, data: Record<string, unknown> = {}): Thunk =>
  (_, getState) =>
    sendEvent(name, { userId: getState().auth.user?.id, ...data });
