import type { CardTemplate } from '@service/records';
import type { Domain } from '../Domain';
import { templateSizes } from '../world/catalogue/pictures';

const MOST_CARDS = 10_000;

/** Ids far from those of the seeded catalogue. */
const FIRST_ID = 1_000_000;

/** Four of five cards are owned, some of them several times. */
const copiesOf = (place: number) => (place % 5 === 0 ? 0 : 1 + (place % 3));

/** A collection as large as they come, with every design of the season many times over. */
export const largeCollection: Domain = ({ world, dev }) => {
  const { catalogue, items, users } = world;

  dev.action(
    'publish-collection',
    'Publish a very large collection, and give most of it to somebody',
    { user: 'collector', cards: 3000 },
    (input) => {
      const { id: userId } = users.named(input.text('user'));
      const amount = Math.min(Math.max(1, Math.round(input.number('cards') ?? 3000)), MOST_CARDS);
      const model = catalogue.collections[0];
      if (!model) return undefined;
      const { categoryId, season } = model;
      const designs = catalogue.cardTemplates.filter(
        (template) => template.categoryId === categoryId && template.season.id === season,
      );

      const random = world.random('large collection');
      const templates = Array.from({ length: amount }, (_, place): CardTemplate => {
        const uuid = random.uuid();
        const design = designs[place % designs.length] as CardTemplate;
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
      catalogue.publish(
        { collection, categoryId, season, cardTemplateIds, stickerTemplateIds: [] },
        templates,
      );
      cardTemplateIds.forEach((id, place) => {
        for (let count = 0; count < copiesOf(place); count++) items.mintCard(id, userId);
      });
      return collection;
    },
  );
};
