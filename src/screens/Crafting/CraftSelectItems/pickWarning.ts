import { t } from '@/translations/t';

/**
 * Why one might not want to give an item. `items` are the free copies of its template, the best mint last, and
 * `selected` those of them that are chosen already.
 */
export function pickWarning(
  itemId: number,
  items: readonly number[],
  selected: readonly number[],
): string | undefined {
  const isLastCopy = t('label_onlyOneLeft', 'You only have one left of this item.');
  if (items.length === 1) return isLastCopy;
  if (itemId === items.at(-1)) return t('label_bestMint', 'This is your best mint.');
  return selected.length === items.length - 1 ? isLastCopy : undefined;
}
