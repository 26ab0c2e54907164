/*
 * Turns a short list of recipes into the crafting plans that clients see. Recipes name tiers, and
 * these are resolved against the catalogue into the ids of the templates that fit. The workshop
 * later checks the user's items against the required ids and draws the card from the prize ids. A
 * plan is therefore complete in itself, and a slot can keep it while the craft runs.
 */
import type { CardTemplate, CraftingPlan, CraftingPrize, CraftingRequirement } from '@service/records';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';

const SECONDS_PER_MINUTE = 60;

interface Recipe {
  name: string;
  subName: string;
  silvercoinCost: number;
  minutes: number;
  /**
   * The price with the whole duration left. It falls in step with the time: at 20 coins for 10
   * minutes, opening with 5 minutes left costs 10.
   */
  craftingcoinInstantCost: number;
  /** How many cards of which tiers are needed. With `STICKERS` instead of a tier, stickers are needed. */
  needs: [tier: string, count: number][];
  /**
   * A tier, spelled exactly as in the catalogue. If no template has it, the plan has no possible
   * prize and can't be opened.
   */
  prize: string;
}

/**
 * Marks a need for stickers and is also the name shown for it, so no card tier may have the same
 * name.
 */
const STICKERS = 'Stickers';

const RECIPES: Recipe[] = [
  {
    name: 'Uncommon Player',
    subName: 'Turn five commons into one better card',
    silvercoinCost: 100,
    minutes: 10,
    craftingcoinInstantCost: 20,
    needs: [['Common', 5]],
    prize: 'Uncommon',
  },
  {
    name: 'Superior Player',
    subName: 'Put your season’s dupes to work',
    silvercoinCost: 400,
    minutes: 60,
    craftingcoinInstantCost: 60,
    prize: 'Tier 1 Superior',
    needs: [
      ['Common', 6],
      ['Uncommon', 3],
    ],
  },
  {
    name: 'Epic Player',
    subName: 'A long craft for a rare card',
    silvercoinCost: 1500,
    minutes: 720,
    craftingcoinInstantCost: 200,
    prize: 'Tier 2 Epic',
    needs: [
      ['Uncommon', 5],
      ['Tier 1 Superior', 3],
    ],
  },
  {
    name: 'Legendary Player',
    subName: 'Good things take time',
    silvercoinCost: 250_000,
    minutes: 2880,
    craftingcoinInstantCost: 900,
    needs: [['Tier 3 Legendary', 8]],
    prize: 'Crafting',
  },
  {
    name: 'Workshop Special',
    subName: 'You won’t find this one in packs',
    silvercoinCost: 800,
    minutes: 5,
    craftingcoinInstantCost: 10,
    prize: 'Crafting',
    needs: [
      ['Roles', 2],
      [STICKERS, 1],
    ],
  },
  {
    // The demo user has enough stickers for this plan, but not enough duplicates.
    name: 'Album Page',
    subName: 'A full page of stickers for one role',
    silvercoinCost: 600,
    minutes: 30,
    craftingcoinInstantCost: 40,
    needs: [[STICKERS, 10]],
    prize: 'Roles',
  },
];

export const craftingPlans = domainState(({ catalogue, nextId }: World) => {
  // Needs and prizes both use this, which keeps them within category 1 and the 2022 season.
  const ofTier = (tier: string) =>
    catalogue.cardTemplates.filter(
      ({ categoryId, season, treatment }) =>
        categoryId === 1 && season.id === '2022' && treatment.tier === tier,
    );
  // Stickers hold their season in `properties`, unlike card templates, which have a `season`
  // object.
  const stickers = catalogue.stickerTemplates.filter(
    ({ categoryId, properties }) => categoryId === 1 && properties.season === '2022',
  );
  const createImage = (name: string, id: number, template: CardTemplate | undefined) => ({
    id,
    name,
    parentType: 'crafting',
    parentId: id,
    url: `/card-template/render/201x335/${template?.uuid}.png`,
  });

  // `needs`, `prize` and `minutes` are taken out because they are converted below. The other
  // fields go into the plan unchanged, so a new recipe field would reach clients too.
  return RECIPES.map(({ needs, prize, minutes, ...fields }): CraftingPlan => {
    const requirements = needs.map(([tier, count]): CraftingRequirement => {
      const id = nextId('crafting requirement');
      const isSticker = tier === STICKERS;
      const cards = ofTier(tier);
      const templates = isSticker ? stickers : cards;
      // Based on a card. For stickers, the theme below replaces its url with that of the first
      // sticker.
      const image = createImage('requirement', id, cards[0]);
      return {
        id,
        name: tier,
        count,
        entityTemplateIds: templates.map((one) => one.id),
        entityType: isSticker ? 'sticker' : 'card',
        theme: {
          images: [isSticker ? { ...image, url: stickers[0]?.images[0]?.url ?? '' } : image],
          treatment: { season: '2022', name: tier },
        },
      };
    });
    const id = nextId('crafting plan');
    // Lists the whole tier. Opening the craft picks one of these that can still be minted.
    const gained = ofTier(prize);
    const prizes: CraftingPrize[] = [
      {
        name: prize,
        entityTemplateIds: gained.map((one) => one.id),
        theme: { images: [createImage('prize', id, gained[0])] },
      },
    ];
    // Plans count in seconds: 720 minutes become 43,200. The workshop multiplies by 1000 to set
    // the end of a craft.
    return { id, ...fields, duration: minutes * SECONDS_PER_MINUTE, requirements, prizes };
  });
});
