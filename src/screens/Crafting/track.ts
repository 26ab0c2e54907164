import { sendEvent } from '@/core/analytics/sendEvent';
import type { Thunk } from '@/network/types';

export const track =
  (name: string, data: Record<string, unknown> = {}): Thunk =>
  (_, getState) =>
    sendEvent(name, { userId: getState().auth.user?.id, ...data });
