/*
 * Shows how many challenges are waiting and opens them when pressed.
 */
import playIcon from '@assets/images/icons/play_icon.png';
import { openPvpChallenges } from '@/routes/game';
import { t } from '@/translations/t';
import { FloatingButton } from './FloatingButton';
import { useWaitingChallenges } from './useWaitingChallenges';

export function PvpChallengesButton() {
  const count = useWaitingChallenges();
  // The longer pause gives this button a cycle of 21,500 ms instead of 20,500, so its nudges drift
  // against those of the others.
  return (
    <FloatingButton
      label={t('screenTitle_pvpChallenges', 'PVP Challenges')}
      count={count}
      icon={playIcon}
      badgeIcon="arrow"
      onPress={() => openPvpChallenges()}
      delay={2300}
      pause={21_000}
    />
  );
}
