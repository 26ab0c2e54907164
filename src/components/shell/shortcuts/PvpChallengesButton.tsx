import playIcon from '@assets/images/icons/play_icon.png';
import { useAppSelector } from '@/core/store';
import { openPvpChallenges } from '@/routes/game';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';

/** Battles to watch and challenges to answer; those that the user has sent can wait. */
export function PvpChallengesButton() {
  const count = useAppSelector(({ screens }) => {
    const { activeChallenges, incomingChallenges } = screens.game.PVPChallenges;
    return (activeChallenges.items?.length ?? 0) + (incomingChallenges.items?.length ?? 0);
  });
  return (
    <FloatingButton
      label={t('screenTitle_pvpChallenges', 'PVP Challenges')}
      count={count}
      icon={playIcon}
      sign="arrow"
      onPress={() => openPvpChallenges()}
      delay={2300}
      pause={21_000}
    />
  );
}
