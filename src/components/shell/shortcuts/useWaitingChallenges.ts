import { useAppSelector } from '@/core/store';

/** Returns how many battles are ready to watch, plus how many challenges the user has to answer. */
export const useWaitingChallenges = (): number =>
  useAppSelector(({ screens }) => {
    const { activeChallenges, incomingChallenges } = screens.game.PVPChallenges;
    return (activeChallenges.items?.length ?? 0) + (incomingChallenges.items?.length ?? 0);
  });
