import { type Ask, keepReplies } from '@/core/slices/ask';
import { MINUTE } from '@/platform/time';

/** What existed before an order, to tell the new match or challenge from the old ones. */
export interface Before {
  /** Ids of what existed. Absent if the service refused to list it: then `isNew` compares the time of creation. */
  known?: number[];
  /** Time of the snapshot by the phone's clock, which may be slightly ahead. */
  at: number;
}

/**
 * Returns undefined if there is no response: the order would get lost too, and an older match or challenge would pass
 * for the new one. If the service refuses only this request, it may still accept the order.
 */
export async function snapshotBefore(
  ask: Ask,
  read: (ask: Ask) => Promise<readonly { id: number }[] | undefined>,
): Promise<Before | undefined> {
  const { ask: askAndKeep, replies } = keepReplies(ask);
  const present = await read(askAndKeep);
  if (replies.some((reply) => 'lost' in reply)) return undefined;
  return { known: present?.map(({ id }) => id), at: Date.now() };
}

export const isNew = ({ known, at }: Before, { id, created }: { id: number; created: string }): boolean =>
  known ? !known.includes(id) : Date.parse(created) > at - MINUTE;
