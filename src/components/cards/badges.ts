import blockchainBadge from '@assets/images/icons/blockchainCheck_icon.png';
import removeBadge from '@assets/images/icons/close_icon.png';
import marketBadge from '@assets/images/icons/market_icon.png';
import rosterBadge from '@assets/images/icons/play_icon_blank.png';
import type { Card, Sticker } from '@/data/records';

/** If an item has several badges, show them in this order. */
export const BADGE_ICONS = {
  marketBadge,
  /** The item exists as an Ethereum token. */
  blockchainBadge,
  rosterBadge,
  /** The item is part of the trade offer that the user is creating. A tap removes it from the offer. */
  removeBadge,
} as const;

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
