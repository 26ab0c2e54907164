import { percentageOf } from '@/data/format/percentageOf';
import type { OwnedIds } from '@/data/queryHooks';
import type { CardTemplate, Collection, StickerTemplate, UserCollection } from '@/data/records';
import { sortByKeys } from '../sortByKeys';
import { isCardTemplate, type Template } from '../templates';

export interface TemplateSection {
  /** Name of the treatment (card design) that the section's cards share, or "Stickers". */
  title: string;
  key: string;
  data: Template[];
  total: number;
  /** How many of the templates the user owns. */
  count: number;
  percentage: number;
}

export type TemplateSections =
  { showSections: true; data: TemplateSection[] } | { showSections: false; data: Template[] };

const UNDIVIDED_TIERS = ['Team Tier', 'Streamers'];

/** Whether the collection is split into sections if its cards have several treatments (card designs). */
export const mayHaveSections = ({ groupTreatments, tiers = '' }: Collection): boolean =>
  groupTreatments && !UNDIVIDED_TIERS.includes(tiers);

const STICKERS = 'Stickers';

/** Sorts a collection's templates for the grid. In some collections, also groups them by treatment (card design). */
export function buildTemplateSections(
  userCollection: UserCollection | undefined,
  cardTemplates: readonly CardTemplate[],
  stickerTemplates: readonly StickerTemplate[],
  ownedCardIds: OwnedIds,
  ownedStickerIds: OwnedIds,
): TemplateSections {
  if (!userCollection) return { showSections: false, data: [] };

  const treatments = new Set(cardTemplates.map(({ treatmentId }) => treatmentId));
  const templates = [
    ...sortByKeys(cardTemplates, ({ team, player, treatment }) => [
      team?.name?.toLowerCase(),
      player?.handle?.toLowerCase(),
      treatment?.designation,
    ]),
    ...sortByKeys(stickerTemplates, ({ title }) => [title?.toLowerCase()]),
  ];
  if (treatments.size < 2 || !mayHaveSections(userCollection.collection)) {
    return { showSections: false, data: templates };
  }

  const groups = new Map<string, Template[]>();
  for (const template of templates) {
    const title = (isCardTemplate(template) && template.treatment?.name) || STICKERS;
    const group = groups.get(title);
    if (group) group.push(template);
    else groups.set(title, [template]);
  }
  const sections = [...groups].map(([title, data]): TemplateSection => {
    const isOwned = (template: Template) =>
      (isCardTemplate(template) ? ownedCardIds : ownedStickerIds)[template.id] !== undefined;
    const total = data.length;
    const count = data.filter(isOwned).length;
    return { title, key: title, data, total, count, percentage: percentageOf(count, total) };
  });
  return { showSections: true, data: sortByKeys(sections, ({ title }) => [title.toLowerCase()]) };
}
