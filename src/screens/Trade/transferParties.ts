import type { Trade } from '@/data/records';

/** Finds out which user has requested the card, and which one owns it: `user1` may be either. */
export const transferParties = ({ offeredBy, user1, user2 }: Trade) =>
  offeredBy === user1.userId ? { requester: user1, owner: user2 } : { requester: user2, owner: user1 };
