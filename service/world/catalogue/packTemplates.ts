import type { PackTemplate, Treatment } from '@service/records';
import { REPEAT_INTERVAL } from '../repeats';
import { DAY } from '../time';
import { createImageFactory } from './images';
import { type PackPlan, packPlans } from './packPlans';
import { seasonName } from './seasons';
import { tierOf } from './tiers';

/** Returns the odds of a pack: the chance of each treatment (card design), in percent. */
function oddsOf({ seasons, tiers, categoryId = 1 }: PackPlan, treatments: Treatment[]) {
  const possible = treatments.filter(
    (treatment) =>
      treatment.categoryId === categoryId &&
      seasons.includes(treatment.season) &&
      (tiers?.includes(treatment.tier) ?? true) &&
      tierOf(treatment.tier).weight > 0,
  );
  const total = possible.reduce((sum, { tier }) => sum + tierOf(tier).weight, 0);
  return possible.map(({ id, tier, name }) => ({
    treatmentId: id,
    tier,
    name,
    chance: Math.round((tierOf(tier).weight / total) * 10_000) / 100,
  }));
}

export function createPackTemplates(
  treatments: Treatment[],
  date: (offset: number) => string,
): PackTemplate[] {
  // Start above the ids of all images in the rest of the catalogue.
  const imageFactory = createImageFactory(100_000);
  return packPlans(date).map((plan, index) => {
    const { seasons, tiers: _, opening, ...fields } = plan;
    const id = index + 1;
    return {
      id,
      categoryId: 1,
      costType: 'silvercoins',
      sale: false,
      saleCost: plan.cost,
      inventoryCount: 25_000,
      // The sale lasts until it repeats, so there is no gap between two sales.
      purchaseStart: date(6 * DAY - REPEAT_INTERVAL),
      purchaseEnd: date(6 * DAY),
      comingSoon: false,
      acquireType: ['store'],
      starter: false,
      limited: false,
      legacy: false,
      packPrimary: 'general',
      treatmentsChance: oddsOf(plan, treatments),
      properties: { seasons: seasons.map(seasonName) },
      images: imageFactory.of('pack', id, 'image', 'pack-store'),
      videos: opening
        ? [imageFactory.entry('pack', id, 'openAnimationApp', `/art/video/${opening}.mp4`)]
        : [],
      ...fields,
    };
  });
}
