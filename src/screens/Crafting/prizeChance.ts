import type { CraftingPlan } from '@/data/records';
import { t } from '@/translations/t';

/** "1 of 7": a craft gives one of so many cards. Nothing where there is no choice. */
export function prizeChance({ prizes }: CraftingPlan): string | undefined {
  const possible = prizes.reduce((sum, { entityTemplateIds }) => sum + entityTemplateIds.length, 0);
  return possible > 1 ? `${t('label_oneOf', '1 of')} ${possible}` : undefined;
}
