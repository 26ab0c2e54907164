import type { CraftingPlan } from '@/data/records';
import { t } from '@/translations/t';

/** Returns "1 of 7" if a craft gives one of 7 possible cards. Undefined if the plan lists fewer than two. */
export function prizeChance({ prizes }: CraftingPlan): string | undefined {
  const possible = prizes.reduce((sum, { entityTemplateIds }) => sum + entityTemplateIds.length, 0);
  return possible > 1 ? `${t('label_oneOf', '1 of')} ${possible}` : undefined;
}
