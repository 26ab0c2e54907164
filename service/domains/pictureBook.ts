import type { Card } from '@/data/records';
import type { Domain } from '../Domain';
import { isRendered } from '../world/catalogue/seasons';

/** One card of every face, every sticker's look and every pack, for the app's picture book; and all cards at once. */
export const pictureBook: Domain = ({ web, world }) => {
  const { catalogue, items } = world;

  /** A signed copy where there is one. */
  function example(templateId: number): Card {
    const copies = items.cards.all().filter(({ cardTemplateId }) => cardTemplateId === templateId);
    const signed = copies.find(({ signatureImage }) => signatureImage !== undefined);
    return items.whole(signed ?? copies[0] ?? items.mintCard(templateId));
  }

  /** All relics of this world are unused. One that was used in a game has a face of its own. */
  function usedRelic(): Card[] {
    const template = catalogue.cardTemplates.find(
      ({ cardType, treatment }) => cardType === 'relic' && !isRendered(treatment.season),
    );
    const card = structuredClone(template && example(template.id));
    if (!card?.relic) return [];
    card.relic.csgo.csgoItem.csgoSkin.rarity = 'covert';
    return [card];
  }

  web.get('/dev/card-templates.json', (context) => context.json(catalogue.cardTemplates));

  web.get('/dev/picture-book.json', (context) => {
    // Older cards differ by their design, newer ones by their tier.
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
      cards: [
        ...[...faces].map(([face, id]) => ({ face, card: example(id) })),
        ...usedRelic().map((card) => ({ face: 'relic used in a game', card })),
      ],
      stickers: [...rarities.values()],
      packs: catalogue.packTemplates,
    });
  });
};
