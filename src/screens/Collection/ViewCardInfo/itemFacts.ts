import { pointsText } from '@/data/format/points';
import type { Card, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** The lowest mint numbers, A1 to A100, are premium. */
const PREMIUM_BATCH = 'A';
const LAST_PREMIUM = 100;
const UNKNOWN_MINT = 1000;

export function itemFacts(item: Partial<Card | Sticker>) {
  const mintNumber = item.mintNumber ?? UNKNOWN_MINT;
  const hasToken = item.ethStatus === 'created';
  // The service sends an array or an object.
  const history = recordsOf(Object.values(item.history ?? {}));
  return {
    mint: `${item.mintBatch ?? ''}${mintNumber}`,
    score: pointsText(item),
    isSigned: Boolean(item.signatureImage),
    hasToken,
    isPremium: item.mintBatch === PREMIUM_BATCH && mintNumber <= LAST_PREMIUM,
    isOnMarket: item.isMarketList === true,
    /** Hash of the transaction that created the item's token. */
    tokenTransaction: hasToken
      ? history.find(({ type }) => type === 'eth-created')?.ethTransaction
      : undefined,
  };
}

export type ItemFacts = ReturnType<typeof itemFacts>;
