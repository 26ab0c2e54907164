import blockchainBadge from '@assets/images/icons/blockchainCheck_icon.png';
import removeBadge from '@assets/images/icons/close_icon.png';
import marketBadge from '@assets/images/icons/market_icon.png';
import rosterBadge from '@assets/images/icons/play_icon_blank.png';
import type { Card, Sticker } from '@/data/records';

/** What a badge on a card can say. Callers put several in this order. */
export const BADGE_ICONS = {
  /** Listed on the market. */
  marketBadge,
  /** An Ethereum token. */
  blockchainBadge,
  /** On a roster. */
  rosterBadge,
  /** In the trade offer being built; a tap takes it out again. */
  removeBadge,
} as const;

/** What an owned card or sticker is busy with. A template alone has none of it. */
export function badgesOf({
  isMarketList,
  marketId,
  ethStatus,
  status,
}: Partial<Pick<Card | Sticker, 'isMarketList' | 'marketId' | 'ethStatus' | 'status'>>): number[] {
  const badges: number[] = [];
  if (isMarketList || marketId) badges.push(marketBadge);
  if (ethStatus === 'created') badges.push(blockchainBadge);
  if (status === 'ult_team') badges.push(rosterBadge);
  return badges;
}
