import type { CardTemplate } from '@service/records';
import { notFound } from '../../core/Refusal';
import { groupBy } from '../groupBy';
import type { CatalogueCollection } from './collections';
import { createPackTemplates } from './packTemplates';
import { printsOf } from './prints';
import { SEASONS } from './seasons';

const byId = <Entry extends { id: number }>(list: readonly Entry[]) =>
  new Map(list.map((entry) => [entry.id, entry]));

export type Catalogue = ReturnType<typeof createCatalogue>;

/** Everything that can be collected. Its records are shared: copy before changing one for an answer. */
export function createCatalogue(seed: string, date: (offset?: number) => string) {
  const { people, treatments, stickerTemplates, ...prints } = printsOf(seed);
  const cardTemplates = [...prints.cardTemplates];
  const collections = [...prints.collections];
  const packTemplates = createPackTemplates(treatments, date);

  const cardsById = byId(cardTemplates);
  const cardsByUuid = new Map(cardTemplates.map((template) => [template.uuid, template]));
  const stickersById = byId(stickerTemplates);
  const packsById = byId(packTemplates);
  const collectionsById = new Map(collections.map((entry) => [entry.collection.id, entry]));
  const playersById = byId(people.players);
  const cardsByTreatment = groupBy(cardTemplates, ({ treatmentId }) => treatmentId);

  return {
    ...people,
    treatments,
    cardTemplates,
    stickerTemplates,
    packTemplates,
    collections,

    findCardTemplate: (id: number) => cardsById.get(id),
    findCardTemplateByUuid: (uuid: string) => cardsByUuid.get(uuid),
    findPlayer: (id: number) => playersById.get(id),
    /** These refuse when there is none. */
    cardTemplate: (id: number) => cardsById.get(id) ?? notFound('This card does not exist.'),
    stickerTemplate: (id: number) => stickersById.get(id) ?? notFound('This sticker does not exist.'),
    packTemplate: (id: number) => packsById.get(id) ?? notFound('This pack does not exist.'),
    collection: (id: number) => collectionsById.get(id) ?? notFound('This collection does not exist.'),
    /** The card templates that wear a treatment: what a pack's odds speak of. */
    ofTreatment: (treatmentId: number): readonly CardTemplate[] => cardsByTreatment.get(treatmentId) ?? [],

    /** Adds a collection of new cards. No pack holds them. */
    publish(entry: CatalogueCollection, templates: readonly CardTemplate[]) {
      collections.push(entry);
      collectionsById.set(entry.collection.id, entry);
      for (const template of templates) {
        cardTemplates.push(template);
        cardsById.set(template.id, template);
        cardsByUuid.set(template.uuid, template);
      }
    },

    /** The seasons in which a category has cards, newest first. */
    seasonsOf: (categoryId: number) =>
      SEASONS.filter((season) =>
        treatments.some((treatment) => treatment.categoryId === categoryId && treatment.season === season),
      ),
  };
}
