/*
 * Sorts the templates of one category and season into collections, which refer to their cards and
 * stickers by id. Three kinds are made in turn: one per collection name or tier, one for each of a
 * few teams, and one with all stickers. They overlap, so a player's card can be both in its tier's
 * collection and in its team's. `add` builds each of them and appends it, so the order of the
 * calls is the order of the result.
 */
import type { CardTemplate, Collection, StickerTemplate } from '@service/records';
import { groupBy } from '../groupBy';
import type { Design } from './designs';
import type { ImageFactory } from './images';
import type { People } from './people';

export interface CatalogueCollection {
  collection: Collection;
  categoryId: number;
  season: string;
  cardTemplateIds: number[];
  stickerTemplateIds: number[];
}

interface Published {
  design: Design;
  templates: CardTemplate[];
}

const TEAM_COLLECTIONS = 4;

/** Within a group, the Library keeps the order of these collections. */
export function createCollections(
  categoryId: number,
  season: string,
  published: Published[],
  stickers: StickerTemplate[],
  nextId: () => number,
  { people, imageFactory }: { people: People; imageFactory: ImageFactory },
): CatalogueCollection[] {
  const collections: CatalogueCollection[] = [];

  function add(
    name: string,
    fields: Partial<Collection>,
    cards: CardTemplate[],
    own: StickerTemplate[] = [],
  ) {
    const id = nextId();
    // True if the cards come from several treatments: 'Limited Editions' can hold both the player
    // cards and the relics, which makes two.
    const groupTreatments = new Set(cards.map(({ treatmentId }) => treatmentId)).size > 1;
    collections.push({
      collection: {
        id,
        name,
        physical: false,
        zuq: false,
        groupTreatments,
        properties: { types: [], tiers: [] },
        images: imageFactory.of('collection', id, 'banner', 'logo'),
        ...fields,
      },
      categoryId,
      season,
      cardTemplateIds: cards.map((template) => template.id),
      stickerTemplateIds: own.map((template) => template.id),
    });
  }

  // Designs without a collection name are grouped by tier, so a name that equals a tier joins that
  // tier's group.
  const groups = groupBy(published, ({ design }) => design.collection ?? design.tier);
  for (const [name, rows] of groups) {
    // The first design speaks for the whole group. 'Istanbul 2018' has a normal and a holographic
    // design, and the collection gets the tier of the normal one.
    const design = rows[0]?.design;
    if (!design) continue;
    const { tier, collectionType, isPhysical = false } = design;
    add(
      name,
      {
        physical: isPhysical,
        zuq: collectionType === 'zuq_primary',
        tiers: tier,
        properties: { types: collectionType ? [collectionType] : [], tiers: [tier] },
      },
      rows.flatMap(({ templates }) => templates),
    );
  }

  const all = published.flatMap(({ templates }) => templates);
  const teams = people.teams.filter((team) => team.categoryId === categoryId).slice(0, TEAM_COLLECTIONS);
  for (const { id, name } of teams) {
    // Matches both team cards and cards of the team's players, since both carry `team`.
    const own = all.filter(({ cardType, team }) => team?.id === id && cardType !== 'relic');
    // Compares names because a sticker's team has no id.
    const ofTeam = stickers.filter(({ team }) => team?.name === name);
    add(name, { properties: { types: ['team_primary'], tiers: [] } }, own, ofTeam);
  }
  if (stickers.length > 0) {
    add('Stickers', { tiers: 'Stickers', properties: { types: [], tiers: ['Stickers'] } }, [], stickers);
  }
  return collections;
}
