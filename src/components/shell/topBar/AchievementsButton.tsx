/*
 * Opens the quests from the top bar, without the presentation style that the floating quests
 * button passes.
 */
import questsIcon from '@assets/images/icons/achievements_icon.png';
import { openAchievements } from '@/routes/achievements';
import { t } from '@/translations/t';
import { BarButton } from './BarButton';

export function AchievementsButton() {
  const label = t('screenTitle_quests', 'Quests');
  return <BarButton label={label} icon={questsIcon} onPress={() => openAchievements()} />;
}
