import type { CardTemplate } from '@service/records';
import { notFound } from '../../core/Refusal';
import type { CatalogueCollection } from './collections';
import { createPackTemplates } from './packTemplates';
import { printsOf } from './prints';
import { SEASONS } from './seasons';

export type Catalogue = ReturnType<typeof createCatalogue>;

/** Everything that can be collected. Its records are shared: copy before changing one for an answer. */
export function createCatalogue(seed: string, date: (offset?: number) => string) {
  const prints = printsOf({ seed });
  const { people, treatments, stickerTemplates } = prints;
  const cardTemplates = [...prints.cardTemplates];
  const collections = [...prints.collections];
  const packTemplates = createPackTemplates(treatments, date);
  const published = new Map<number, CardTemplate>();

  const findCardTemplate = (id: number) => prints.cardsById.get(id) ?? published.get(id);

  return {
    ...people,
    treatments,
    cardTemplates,
    stickerTemplates,
    packTemplates,
    collections,

    findCardTemplate,
    findCardTemplateByUuid: (uuid: string) => cardTemplates.find((template) => template.uuid === uuid),
    findPlayer: (id: number) => prints.playersById.get(id),
    /** These refuse when there is none. */
    cardTemplate: (id: number) => findCardTemplate(id) ?? notFound('This card does not exist.'),
    stickerTemplate: (id: number) => prints.stickersById.get(id) ?? notFound('This sticker does not exist.'),
    packTemplate: (id: number) =>
      packTemplates.find((template) => template.id === id) ?? notFound('This pack does not exist.'),
    collection: (id: number) =>
      collections.find(({ collection }) => collection.id === id) ??
      notFound('This collection does not exist.'),
    /** The card templates that wear a treatment: what a pack's odds speak of. */
    ofTreatment: (treatmentId: number): readonly CardTemplate[] =>
      prints.cardsByTreatment.get(treatmentId) ?? [],

    /** Adds a collection of new cards. No pack holds them. */
    publish(entry: CatalogueCollection, templates: readonly CardTemplate[]) {
      collections.push(entry);
      for (const template of templates) {
        cardTemplates.push(template);
        published.set(template.id, template);
      }
    },

    /** The seasons in which a category has cards, newest first. */
    seasonsOf: (categoryId: number) =>
      SEASONS.filter((season) =>
        treatments.some((treatment) => treatment.categoryId === categoryId && treatment.season === season),
      ),
  };
}
