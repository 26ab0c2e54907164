import type { Transaction } from '@/data/records';

/** Amounts have no sign, so only its words tell what was paid from what came in. */
export const isPurchase = ({ description = '' }: Transaction): boolean => description.includes('Bought');
