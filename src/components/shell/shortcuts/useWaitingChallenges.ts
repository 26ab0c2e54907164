import { useAppSelector } from '@/core/store';

/** How many battles there are to watch and challenges to answer; those that the user has sent can wait. */
export const useWaitingChallenges = (): number =>
  useAppSelector(({ screens }) => {
    const { activeChallenges, incomingChallenges } = screens.game.PVPChallenges;
    return (activeChallenges.items?.length ?? 0) + (incomingChallenges.items?.length ?? 0);
  });
