import { useAppSelector } from '@/core/store';

/** Whether a craft is being started or opened, or a slot is being bought. */
export const useIsCrafting = () => useAppSelector(({ screens }) => screens.crafting.Home.loading > 0);
