import type { CardTemplate, StickerTemplate, Treatment } from '@service/records';
import { notFound } from '../../core/Refusal';
import { groupBy } from '../groupBy';
import type { Random } from '../random';
import { createCardTemplates } from './cardTemplates';
import { type CatalogueCollection, createCollections } from './collections';
import { designsOf } from './designs';
import { createFrames } from './frames';
import { createPackTemplates } from './packTemplates';
import { createPeople } from './people';
import { createPictures } from './pictures';
import { SEASONS } from './seasons';
import { createStickerTemplates } from './stickerTemplates';
import { createTreatment } from './treatments';

const CATEGORY_IDS = [1, 2, 4, 5];

const byId = <Entry extends { id: number }>(list: readonly Entry[]) =>
  new Map(list.map((entry) => [entry.id, entry]));

export type Catalogue = ReturnType<typeof createCatalogue>;

/** Everything that can be collected. Its records are shared: copy before changing one for an answer. */
export function createCatalogue(random: Random, date: (offset?: number) => string) {
  const pictures = createPictures();
  const people = createPeople(random, pictures);
  const frames = createFrames(random, people, pictures);
  const tools = { random, people, frames, pictures };

  const treatments: Treatment[] = [];
  const cardTemplates: CardTemplate[] = [];
  const stickerTemplates: StickerTemplate[] = [];
  const collections: CatalogueCollection[] = [];
  const counter = (first: number) => {
    let count = first - 1;
    return () => {
      count += 1;
      return count;
    };
  };
  const nextCardTemplateId = counter(1001);
  const nextStickerTemplateId = counter(5001);
  const nextCollectionId = counter(1);

  for (const categoryId of CATEGORY_IDS) {
    for (const season of SEASONS) {
      const published = designsOf(categoryId, season).map((design) => {
        const treatment = createTreatment(treatments.length + 1, categoryId, season, design, pictures);
        treatments.push(treatment);
        return { design, templates: createCardTemplates(design, treatment, nextCardTemplateId, tools) };
      });
      if (published.length === 0) continue;
      const stickers = createStickerTemplates(categoryId, season, nextStickerTemplateId, tools);
      cardTemplates.push(...published.flatMap(({ templates }) => templates));
      stickerTemplates.push(...stickers);
      collections.push(
        ...createCollections(categoryId, season, published, stickers, nextCollectionId, tools),
      );
    }
  }
  const packTemplates = createPackTemplates(treatments, pictures, date);

  const cardsById = byId(cardTemplates);
  const cardsByUuid = new Map(cardTemplates.map((template) => [template.uuid, template]));
  const stickersById = byId(stickerTemplates);
  const packsById = byId(packTemplates);
  const collectionsById = new Map(collections.map((entry) => [entry.collection.id, entry]));
  const playersById = byId(people.players);
  const cardsByTreatment = groupBy(cardTemplates, ({ treatmentId }) => treatmentId);

  return {
    ...people,
    pictures,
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
