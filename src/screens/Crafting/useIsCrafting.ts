import { useAppSelector } from '@/core/store';

/** A craft or an opening is under way: no other may begin. */
export const useIsCrafting = () => useAppSelector(({ screens }) => screens.crafting.Home.loading > 0);
