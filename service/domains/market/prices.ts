import { tierOf } from '../../world/catalogue/tiers';
import type { Random } from '../../world/random';
import type { World } from '../../world/World';

/** `weight` says how common the item is: rarer ones usually cost more. */
export const priceOf = (weight: number, random: Random) =>
  Math.max(1, Math.round((3000 / (weight + 15)) * (0.5 + random.fraction())) / 10);

export const priceOfCard = ({ catalogue }: World, templateId: number, random: Random) =>
  priceOf(tierOf(catalogue.cardTemplate(templateId).treatment.tier).weight, random);
