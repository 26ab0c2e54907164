import type { Card, Sticker } from '@service/records';
import type { Domain } from '../Domain';
import { isRendered } from '../world/catalogue/seasons';
import { DEMO } from '../world/seedUsers';
import { levelPrices } from './cards/levels';

/** Data for the app's developer pages, such as the picture book of cards, stickers and packs. */
export const pictureBook: Domain = ({ web, world }) => {
  const { catalogue, items, users } = world;

  function example(templateId: number): Card {
    const copies = items.cards.all().filter(({ cardTemplateId }) => cardTemplateId === templateId);
    const signed = copies.find(({ signatureImage }) => signatureImage !== undefined);
    return items.whole(signed ?? copies[0] ?? items.mintCard(templateId));
  }

  web.get('/dev/card-templates.json', (context) => context.json(catalogue.cardTemplates));

  // At least one card for each design of a card's back, all with the longest history that exists.
  web.get('/dev/card-backs.json', (context) => {
    const designs = new Map<string, number>();
    for (const { id, cardType, categoryId, treatment } of catalogue.cardTemplates) {
      const design = [categoryId, treatment.season, cardType, treatment.variation].join();
      if (!designs.has(design)) designs.set(design, id);
    }
    const { history } = items.cards
      .all()
      .reduce((longest, card) => (card.history.length > longest.history.length ? card : longest));
    return context.json([...designs.values()].map((id) => ({ ...example(id), history })));
  });

  // One of the demo user's cards or stickers for each state, such as 'available, level 2'.
  web.get('/dev/item-states.json', (context) => {
    const demoId = users.byEmail(DEMO.email)?.id ?? 0;
    const stateOf = ({ status, ethStatus }: Card | Sticker) =>
      ethStatus === 'none' ? status : `${status}, token ${ethStatus}`;
    const cards = items.cards.of(demoId).map((card) => {
      const level = card.level ? `, level ${card.level}` : `, ${card.type}`;
      return [`${stateOf(card)}${level}`, { card: items.whole(card), costs: levelPrices(world, card) }];
    });
    const stickers = items.stickers.of(demoId).map((sticker) => [stateOf(sticker), sticker]);
    return context.json({ cards: Object.fromEntries(cards), stickers: Object.fromEntries(stickers) });
  });

  web.get('/dev/picture-book.json', (context) => {
    // Find one card for each type and design. The design of older cards depends on their variation and category, that
    // of newer ones on their tier.
    const faces = new Map<string, number>();
    for (const { id, cardType, categoryId, treatment } of catalogue.cardTemplates) {
      const { season, variation, tier } = treatment;
      const face = isRendered(season)
        ? `${cardType} ${season} ${tier}`
        : `${cardType} ${variation} ${categoryId}`;
      const isShown = !isRendered(season) || season === '2022';
      if (isShown && !faces.has(face)) faces.set(face, id);
    }
    const rarities = new Map(catalogue.stickerTemplates.map((template) => [template.rarity, template]));
    return context.json({
      cards: [...faces].map(([face, id]) => ({ face, card: example(id) })),
      stickers: [...rarities.values()],
      packs: catalogue.packTemplates,
    });
  });
};
