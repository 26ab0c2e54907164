import { t } from '@/translations/t';

/**
 * Returns a warning if an item is the user's last copy or the one with the best mint number (serial number). `items`:
 * the available copies of its template, the best one last. `selected`: those that are already chosen.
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
