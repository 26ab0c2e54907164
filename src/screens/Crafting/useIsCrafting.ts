import { useAppSelector } from '@/core/store';

/** Whether a craft is being started or opened. Until that is done, the user can't start or open another one. */
export const useIsCrafting = () => useAppSelector(({ screens }) => screens.crafting.Home.loading > 0);
