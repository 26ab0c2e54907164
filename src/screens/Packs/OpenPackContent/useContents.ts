import { useAppSelector } from '@/core/store';
import type { PackContents } from '@/data/records';

/** What to reveal: a pack's contents are handed over, those of a crafting slot lie in the store. */
export function useContents(opened: PackContents | undefined): PackContents {
  const crafted = useAppSelector(({ screens }) => screens.crafting.Home.revealed);
  return opened ?? crafted;
}
