import { useAppSelector } from '@/core/store';
import type { PackContents } from '@/data/records';

/**
 * Returns the items to reveal. Those of a pack are in the screen's props, the result of a craft is in the Redux store.
 */
export function useContents(opened: PackContents | undefined): PackContents {
  const crafted = useAppSelector(({ screens }) => screens.crafting.Home.revealed);
  return opened ?? crafted;
}
