import { type Ask, keepReplies } from '@/core/slices/ask';
import { MINUTE } from '@/platform/time';

/** What there was before something was ordered, so that the new one can be told from it. */
export interface Before {
  /** By id. Absent when the service refused to tell; then the new one's time does. */
  known?: number[];
  /** By the phone's clock, which may be a little ahead. */
  at: number;
}

/**
 * Nothing when nobody answers: the order would get lost as well, and the last one be taken for it. A service that only
 * fails to tell may well take the order.
 */
export async function noteBefore(
  ask: Ask,
  read: (ask: Ask) => Promise<readonly { id: number }[] | undefined>,
): Promise<Before | undefined> {
  const heard = keepReplies(ask);
  const present = await read(heard.ask);
  if (heard.replies.some((reply) => 'lost' in reply)) return undefined;
  return { known: present?.map(({ id }) => id), at: Date.now() };
}

export const isNew = ({ known, at }: Before, { id, created }: { id: number; created: string }): boolean =>
  known ? !known.includes(id) : Date.parse(created) > at - MINUTE;
