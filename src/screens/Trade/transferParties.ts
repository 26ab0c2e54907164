import type { Trade } from '@/data/records';

/** Either user of a transfer request may stand first: who asks for the card, and who has it. */
export const transferParties = ({ offeredBy, user1, user2 }: Trade) =>
  offeredBy === user1.userId ? { requester: user1, owner: user2 } : { requester: user2, owner: user1 };
