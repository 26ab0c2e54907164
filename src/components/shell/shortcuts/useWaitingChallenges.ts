import { useAppSelector } from '@/core/store';

/**
 * Returns how many battles are ready to watch, plus how many challenges the user has to answer, as far as both lists
 * have loaded. Challenges that the user has sent don't count until they have been accepted.
 */
export const useWaitingChallenges = (): number =>
  useAppSelector(({ screens }) => {
    const { activeChallenges, incomingChallenges } = screens.game.PVPChallenges;
    return (activeChallenges.items?.length ?? 0) + (incomingChallenges.items?.length ?? 0);
  });
