/*
 * Opens a pack: openPack draws card and sticker templates, removes the pack, adds an alert with
 * the titles and mints the items for the user. Both draws take their random source from
 * draws(world). drawCards refuses when no card is left to mint, so it has to run before the pack
 * is removed; otherwise the user would lose the pack and get nothing. The cards are minted in the
 * order of reveal that drawCards returns.
 */
import type { CardTemplate, PackContents, PackTemplate, StickerTemplate } from '@service/records';
import { refuse } from '../../core/Refusal';
import { isInSeasons } from '../../world/catalogue/seasons';
import { tierOf } from '../../world/catalogue/tiers';
import type { OwnedPack } from '../../world/items';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';

const CARDS = 5;
const STICKER_CHANCE = 0.3;

const draws = domainState((world) => world.random('pack contents'));

/**
 * Puts the cards in the order in which the app reveals them: those with the brightest effects last, and the rarest of
 * these at the very end.
 */
function inOrderOfReveal({ treatment: one }: CardTemplate, { treatment: other }: CardTemplate): number {
  const [first, second] = [tierOf(one.tier), tierOf(other.tier)];
  return first.light - second.light || second.weight - first.weight;
}

/**
 * Picks the cards of a pack at random. For each card, it first picks a treatment (a card design), by the pack's
 * published odds, and then a card with that treatment.
 */
function drawCards(world: World, { treatmentsChance, name }: PackTemplate): CardTemplate[] {
  const random = draws(world);
  const drawn: CardTemplate[] = [];
  // Leaves out the cards already drawn for this pack, so that its five cards differ, and those
  // that can't be minted any more.
  const leftOf = (treatmentId: number) =>
    world.catalogue
      .ofTreatment(treatmentId)
      .filter((template) => !drawn.includes(template) && world.items.canMint(template));

  while (drawn.length < CARDS) {
    const possible = treatmentsChance
      .map(({ treatmentId, chance }) => ({ chance, templates: leftOf(treatmentId) }))
      .filter(({ templates }) => templates.length > 0);
    // Treatments without cards left have dropped out, so the total can be below the sum of the
    // published odds. With chances of 70, 20 and 10 and a fraction of 0.85, rest starts at 85 and
    // falls to 15, then to -5, which picks the second treatment.
    const total = possible.reduce((sum, { chance }) => sum + chance, 0);
    let rest = random.fraction() * total;
    const chosen = possible.find(({ chance }) => {
      rest -= chance;
      return rest < 0;
    });
    if (!chosen) return refuse(`Every card in the ${name} has been minted.`);
    drawn.push(random.pick(chosen.templates));
  }
  return drawn.sort(inOrderOfReveal);
}

function drawStickers(world: World, { categoryId, properties }: PackTemplate): StickerTemplate[] {
  const random = draws(world);
  // Stickers have no odds per treatment: the category and seasons of the pack decide which ones
  // can be in it.
  const possible = world.catalogue.stickerTemplates.filter(
    (template) =>
      template.categoryId === categoryId && isInSeasons(template.properties.season, properties.seasons),
  );
  return random.chance(STICKER_CHANCE) ? random.some(possible, 1) : [];
}

export function openPack(world: World, pack: OwnedPack, userId: number): PackContents {
  const { items } = world;
  const cardTemplates = drawCards(world, pack.packTemplate);
  const stickerTemplates = drawStickers(world, pack.packTemplate);
  items.packs.remove(pack);
  world.alerts.add(userId, 'pack-opened', {
    packTemplate: { name: pack.packTemplate.name },
    items: [...cardTemplates, ...stickerTemplates].map(({ title }) => title),
  });
  return {
    cards: cardTemplates.map(({ id }) => {
      // Looks for copies before minting, because the new card would itself count as one.
      const isNewCardTemplate = items.cards.copies(userId, id).length === 0;
      return { ...items.whole(items.mintCard(id, userId), userId), isNewCardTemplate };
    }),
    stickers: stickerTemplates.map(({ id }) => {
      const isNewStickerTemplate = items.stickers.copies(userId, id).length === 0;
      return { ...items.mintSticker(id, userId), isNewStickerTemplate };
    }),
  };
}
