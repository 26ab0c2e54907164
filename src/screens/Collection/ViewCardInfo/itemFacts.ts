import { pointsText } from '@/data/format/points';
import type { Card, Sticker } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';

/** The lowest mints are worth more: A1 to A100. */
const PREMIUM_BATCH = 'A';
const LAST_PREMIUM = 100;
const UNKNOWN_MINT = 1000;

/** What the info of a card or sticker tells beyond its design. */
export function itemFacts(item: Partial<Card | Sticker>) {
  const mintNumber = item.mintNumber ?? UNKNOWN_MINT;
  const hasToken = item.ethStatus === 'created';
  // The entries come as a list, or as an object that holds them.
  const history = recordsOf(Object.values(item.history ?? {}));
  return {
    mint: `${item.mintBatch ?? ''}${mintNumber}`,
    score: pointsText(item),
    isSigned: Boolean(item.signatureImage),
    hasToken,
    isPremium: item.mintBatch === PREMIUM_BATCH && mintNumber <= LAST_PREMIUM,
    isOnMarket: item.isMarketList === true,
    /** The transaction that has made its token. */
    creation: hasToken ? history.find(({ type }) => type === 'eth-created')?.ethTransaction : undefined,
  };
}

export type ItemFacts = ReturnType<typeof itemFacts>;
