import { subjectName } from '@/components/cards/faces/subject';
import { tierName } from '@/components/ui/tierName';
import { seasonOf } from '@/data/format/seasons';
import { useCardTemplates } from '@/data/queryHooks';
import type { CardTemplate, MarketItemType, PackTemplate, StickerTemplate } from '@/data/records';
import type { MarketItem } from '@/routes/market';
import { t } from '@/translations/t';

export type ItemTemplate = CardTemplate | StickerTemplate | PackTemplate;

export const isCardTemplate = (template: ItemTemplate): template is CardTemplate => 'cardType' in template;
export const isPackTemplate = (template: ItemTemplate): template is PackTemplate => 'packPrimary' in template;

interface ItemLabels {
  /** Name of what the item shows, such as a player or team, or else of the item itself. */
  name: string;
  /** Missing until the template has loaded. */
  title?: string;
  /** Season and tier, such as "Season 2022 · Superior". For packs, "Pack". */
  kind: string;
}

const kindOf = (season: string | number, tier: string | undefined) =>
  [seasonOf(season).name, tierName(tier)].filter(Boolean).join(' · ');

/** If a card lacks its template, this loads it. */
export function useItemLabels({ card, sticker, pack }: MarketItem): ItemLabels {
  const isMissing = card && !card.cardTemplate;
  const { data } = useCardTemplates(isMissing ? [card.cardTemplateId] : []);
  if (pack) {
    const { name } = pack.packTemplate;
    return { name, title: name, kind: t('label_pack', 'Pack') };
  }
  if (sticker) {
    const { title, player, streamer, team, properties, rarity, treatment } = sticker.stickerTemplate;
    const name = player?.handle || streamer?.handle || team?.name || title;
    return { name, title, kind: kindOf(properties.season, treatment?.tier ?? rarity) };
  }
  const template = card?.cardTemplate ?? data?.[0];
  if (!template) return { name: '–', kind: '' };
  const { title, properties, treatment } = template;
  return { name: subjectName(template), title, kind: kindOf(properties.season, treatment.tier) };
}

interface MintedItem {
  mintBatch?: string;
  mintNumber?: number;
}

/** Returns the mint number (the copy's serial number), such as A57. Packs have none, and offers don't include it. */
export function mintOf({ card, sticker }: { card?: MintedItem; sticker?: MintedItem }): string | undefined {
  const { mintBatch, mintNumber } = card ?? sticker ?? {};
  return mintBatch && `${mintBatch}${mintNumber}`;
}

export const typeOf = ({ card, sticker }: MarketItem): MarketItemType =>
  card ? 'card' : sticker ? 'sticker' : 'pack';

export const itemIdOf = ({ card, sticker, pack }: MarketItem): number => (card ?? sticker ?? pack)?.id ?? 0;

/** Identifies an item, such as "card 42": a sticker or pack may have the same id. */
export const itemKeyOf = (item: MarketItem) => `${typeOf(item)} ${itemIdOf(item)}`;

export const templateIdOf = ({ card, sticker, pack }: MarketItem): number | undefined =>
  card?.cardTemplateId ?? sticker?.stickerTemplate.id ?? pack?.packTemplate.id;
