/*
 * Adds a development action that builds a collection of any size up to a limit, by repeating the
 * designs of an existing one under new ids. The templates are published to the catalogue first,
 * and then copies are minted for the chosen user.
 */
import type { CardTemplate } from '@service/records';
import type { Domain } from '../Domain';
import { templateSizes } from '../world/catalogue/images';

const MAX_CARDS = 10_000;

/** Higher than all ids in the seeded catalogue. */
const FIRST_ID = 1_000_000;

/**
 * Indexes 0 to 6 give 0, 2, 3, 1, 2, 0 and 1 copies. The user so lacks every fifth card and has
 * duplicates of many others; 300 templates make 480 cards.
 */
const copiesOf = (index: number) => (index % 5 === 0 ? 0 : 1 + (index % 3));

/** For testing the app's performance. */
export const largeCollection: Domain = ({ world, dev }) => {
  const { catalogue, items, users } = world;

  dev.action(
    'publish-collection',
    'Publish a very large collection and give a user most of it',
    { user: 'collector', cards: 3000 },
    (input) => {
      const { id: userId } = users.named(input.text('user'));
      // Rounds and limits the input: 0 becomes 1, and 20,000 becomes 10,000.
      const amount = Math.min(Math.max(1, Math.round(input.number('cards') ?? 3000)), MAX_CARDS);
      const model = catalogue.collections[0];
      if (!model) return undefined;
      const { categoryId, season } = model;
      const designs = catalogue.cardTemplates.filter(
        (template) => template.categoryId === categoryId && template.season.id === season,
      );

      const random = world.random('large collection');
      const templates = Array.from({ length: amount }, (_, index): CardTemplate => {
        const uuid = random.uuid();
        // Starts again at the first design when they run out. The new id and uuid keep the
        // repeated cards apart.
        const design = designs[index % designs.length] as CardTemplate;
        const id = FIRST_ID + world.nextId('published card');
        return { ...design, id, uuid, images: templateSizes(uuid), inCirculation: 0, limitedEdition: false };
      });
      const collection = {
        ...model.collection,
        id: FIRST_ID + world.nextId('published collection'),
        name: 'The Whole Circuit',
        groupTreatments: true,
        tiers: undefined,
        properties: { types: ['event_primary'], tiers: ['The Whole Circuit'] },
      };
      const cardTemplateIds = templates.map(({ id }) => id);
      // Has to come before minting, so that the ids passed to mintCard belong to templates in the
      // catalogue.
      catalogue.publish(
        { collection, categoryId, season, cardTemplateIds, stickerTemplateIds: [] },
        templates,
      );
      cardTemplateIds.forEach((id, index) => {
        for (let count = 0; count < copiesOf(index); count++) items.mintCard(id, userId);
      });
      return collection;
    },
  );
};
