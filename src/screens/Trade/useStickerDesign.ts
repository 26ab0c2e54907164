import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { StickerTemplate, TradeSticker } from '@/data/records';

/** The trade might contain only the design's id, so this loads the rest from the copies that either user owns. */
export function useStickerDesign(
  { stickerTemplate }: TradeSticker,
  ownerUserId: number,
  otherUserId: number,
): Partial<StickerTemplate> {
  const { data: owners = [] } = useOwnedStickersForTemplate(ownerUserId, stickerTemplate.id);
  const { data: others = [] } = useOwnedStickersForTemplate(otherUserId, stickerTemplate.id);
  return [...owners, ...others][0]?.stickerTemplate ?? stickerTemplate;
}
