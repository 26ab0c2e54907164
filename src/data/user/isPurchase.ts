import type { Transaction } from '@/data/records';

/** Recognizes purchases by their description, because amounts are always positive. */
export const isPurchase = ({ description = '' }: Transaction): boolean => description.includes('Bought');
