/*
 * Builds the part of the world that follows from the seed alone: people, then frames made from
 * them, then the treatments, card templates, stickers and collections of each category and season.
 * The steps share one random generator and running id counters, so their order is part of the
 * result: a draw added, dropped or moved changes what the same seed gives from there on. The lists
 * grow during the loops, and the lookup maps are built from them at the end. The result is
 * memoized by seed, so treat it as read-only.
 */
import type { CardTemplate, StickerTemplate, Treatment } from '../../records';
import { groupBy } from '../groupBy';
import { memoizeBySeed } from '../parts';
import { createRandom } from '../random';
import { createCardTemplates } from './cardTemplates';
import { type CatalogueCollection, createCollections } from './collections';
import { designsOf } from './designs';
import { createFrames } from './frames';
import { createImageFactory } from './images';
import { createPeople } from './people';
import { SEASONS } from './seasons';
import { createStickerTemplates } from './stickerTemplates';
import { createTreatment } from './treatments';

const CATEGORY_IDS = [1, 2, 4, 5];

const byId = <Entry extends { id: number }>(list: readonly Entry[]): ReadonlyMap<number, Entry> =>
  new Map(list.map((entry) => [entry.id, entry]));

/** The part of the catalogue that depends only on the seed: everything except packs, whose sales have dates. */
export const sharedCatalogueOf = memoizeBySeed(({ seed }: { seed: string }) => {
  const random = createRandom(`${seed} catalogue`);
  const imageFactory = createImageFactory();
  const people = createPeople(random, imageFactory);
  const frames = createFrames(random, people, imageFactory);
  const tools = { random, people, frames, imageFactory };

  const treatments: Treatment[] = [];
  const cardTemplates: CardTemplate[] = [];
  const stickerTemplates: StickerTemplate[] = [];
  const collections: CatalogueCollection[] = [];
  // Starts one below `first` because the number rises before it is returned: `counter(1001)` gives
  // 1001, then 1002.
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
        // The id is the list's length plus one, so each treatment must be pushed before the next
        // is created; otherwise two would get the same id.
        const treatment = createTreatment(treatments.length + 1, categoryId, season, design, imageFactory);
        treatments.push(treatment);
        return { design, templates: createCardTemplates(design, treatment, nextCardTemplateId, tools) };
      });
      // Without designs, a category gets no stickers or collections for that season either. The
      // check comes before the sticker step, so no sticker ids are used up.
      if (published.length === 0) continue;
      const stickers = createStickerTemplates(categoryId, season, nextStickerTemplateId, tools);
      cardTemplates.push(...published.flatMap(({ templates }) => templates));
      stickerTemplates.push(...stickers);
      collections.push(
        ...createCollections(categoryId, season, published, stickers, nextCollectionId, tools),
      );
    }
  }
  return {
    people,
    treatments,
    cardTemplates,
    stickerTemplates,
    collections,
    playersById: byId(people.players),
    cardsById: byId(cardTemplates),
    cardsByTreatment: groupBy(cardTemplates, ({ treatmentId }) => treatmentId),
    stickersById: byId(stickerTemplates),
  };
});
