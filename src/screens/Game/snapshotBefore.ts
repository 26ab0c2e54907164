import { type Ask, keepReplies } from '@/core/slices/ask';
import { MINUTE } from '@/platform/time';

/** What existed before a match or challenge was requested, to tell the new one from older ones. */
export interface Before {
  /**
   * Ids of the matches or challenges that the service listed. Absent if it refused: then `isNew` compares the time of
   * creation.
   */
  known?: number[];
  /** Time of the response by the phone's clock. `isNew` subtracts a minute, because the clock may be fast. */
  at: number;
}

/**
 * Call before requesting a match or challenge. Returns undefined if there is no response. Then don't send the request:
 * an older match or challenge could be mistaken for the new one.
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
