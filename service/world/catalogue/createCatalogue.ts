import type { CardTemplate } from '@service/records';
import { notFound } from '../../core/Refusal';
import type { CatalogueCollection } from './collections';
import { createPackTemplates } from './packTemplates';
import { SEASONS } from './seasons';
import { sharedCatalogueOf } from './sharedCatalogue';

export type Catalogue = ReturnType<typeof createCatalogue>;

/** Many responses share the catalogue's records: copy one to change it for a single response. */
export function createCatalogue(seed: string, date: (offset?: number) => string) {
  const shared = sharedCatalogueOf({ seed });
  const { people, treatments, stickerTemplates } = shared;
  const cardTemplates = [...shared.cardTemplates];
  const collections = [...shared.collections];
  const packTemplates = createPackTemplates(treatments, date);
  const published = new Map<number, CardTemplate>();

  const findCardTemplate = (id: number) => shared.cardsById.get(id) ?? published.get(id);

  return {
    ...people,
    treatments,
    cardTemplates,
    stickerTemplates,
    packTemplates,
    collections,

    findCardTemplate,
    findCardTemplateByUuid: (uuid: string) => cardTemplates.find((template) => template.uuid === uuid),
    findPlayer: (id: number) => shared.playersById.get(id),
    /** `cardTemplate`, `stickerTemplate`, `packTemplate` and `collection` refuse the call if the id is unknown. */
    cardTemplate: (id: number) => findCardTemplate(id) ?? notFound('This card does not exist.'),
    stickerTemplate: (id: number) => shared.stickersById.get(id) ?? notFound('This sticker does not exist.'),
    packTemplate: (id: number) =>
      packTemplates.find((template) => template.id === id) ?? notFound('This pack does not exist.'),
    collection: (id: number) =>
      collections.find(({ collection }) => collection.id === id) ??
      notFound('This collection does not exist.'),
    /** Templates with this treatment (card design), except those that `publish` adds, which packs don't contain. */
    ofTreatment: (treatmentId: number): readonly CardTemplate[] =>
      shared.cardsByTreatment.get(treatmentId) ?? [],

    /** Packs don't contain the new cards. */
    publish(entry: CatalogueCollection, templates: readonly CardTemplate[]) {
      collections.push(entry);
      for (const template of templates) {
        cardTemplates.push(template);
        published.set(template.id, template);
      }
    },

    /** Newest first. */
    seasonsOf: (categoryId: number) =>
      SEASONS.filter((season) =>
        treatments.some((treatment) => treatment.categoryId === categoryId && treatment.season === season),
      ),
  };
}
