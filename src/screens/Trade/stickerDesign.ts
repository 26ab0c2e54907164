import { useOwnedStickersForTemplate } from '@/data/queryHooks';
import type { StickerTemplate, TradeSticker } from '@/data/records';

/** Of a sticker's design a trade may tell no more than the id. Whoever has a copy by now knows the rest. */
export function useStickerDesign(
  { stickerTemplate }: TradeSticker,
  ownerUserId: number,
  otherUserId: number,
): Partial<StickerTemplate> {
  const { data: owners = [] } = useOwnedStickersForTemplate(ownerUserId, stickerTemplate.id);
  const { data: others = [] } = useOwnedStickersForTemplate(otherUserId, stickerTemplate.id);
  return [...owners, ...others][0]?.stickerTemplate ?? stickerTemplate;
}
