import { useAppSelector } from '@/core/store';
import type { PackContents } from '@/data/records';

/** The contents of a pack are in the screen's props, a crafted item is in the Redux store. */
export function useContents(opened: PackContents | undefined): PackContents {
  const crafted = useAppSelector(({ screens }) => screens.crafting.Home.revealed);
  return opened ?? crafted;
}
