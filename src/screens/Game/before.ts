import { MINUTE } from '@/platform/time';

/** What there was before something was ordered, so that the new one can be told from it. */
export interface Before {
  /** By id. Absent when they couldn't be read; then the new one's time tells. */
  known?: number[];
  /** By the phone's clock, which may be a little ahead. */
  at: number;
}

export const noteBefore = (present: readonly { id: number }[] | undefined): Before => ({
  known: present?.map(({ id }) => id),
  at: Date.now(),
});

export const isNew = ({ known, at }: Before, { id, created }: { id: number; created: string }): boolean =>
  known ? !known.includes(id) : Date.parse(created) > at - MINUTE;
