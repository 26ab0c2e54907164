import { subjectName } from '@/components/cards/faces/subject';
import { useCardTemplates } from '@/data/queryHooks';
import type { CardTemplate, PackTemplate, StickerTemplate } from '@/data/records';
import type { MarketItem } from '@/routes/market';

export type ItemTemplate = CardTemplate | StickerTemplate | PackTemplate;

export const isCardTemplate = (template: ItemTemplate): template is CardTemplate => 'cardType' in template;
export const isPackTemplate = (template: ItemTemplate): template is PackTemplate => 'packPrimary' in template;

/** What an item shows. A card may come without its template, which is then read. */
export function useItemTemplate({ card, sticker, pack }: MarketItem): ItemTemplate | undefined {
  const isMissing = card && !card.cardTemplate;
  const { data } = useCardTemplates(isMissing ? [card.cardTemplateId] : []);
  return card?.cardTemplate ?? data?.[0] ?? sticker?.stickerTemplate ?? pack?.packTemplate;
}

/** The player, streamer or team; else the item's own name. */
export function nameOf(template: ItemTemplate | undefined): string {
  if (!template) return '–';
  if (isPackTemplate(template)) return template.name;
  if (isCardTemplate(template)) return subjectName(template);
  return template.player?.handle || template.streamer?.handle || template.team?.name || template.title;
}

/** Its mint, such as A57; packs have none. */
export function mintOf({ card, sticker }: MarketItem): string | undefined {
  const item = card ?? sticker;
  return item && `${item.mintBatch}${item.mintNumber}`;
}

/** Of the listing that the item is in; 0 for none. */
export const marketIdOf = ({ card, sticker, pack }: MarketItem): number =>
  (card ?? sticker ?? pack)?.marketId ?? 0;

export const templateIdOf = ({ card, sticker, pack }: MarketItem): number | undefined =>
  card?.cardTemplateId ?? sticker?.stickerTemplateId ?? pack?.packTemplateId;
