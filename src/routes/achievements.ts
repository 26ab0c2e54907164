import type { Achievement } from '@/data/records';
import { screen } from '@/navigation/navigator';
import { openModal, openOverlay } from '@/navigation/open';
import type { ModalLayout } from '@/navigation/types';
import { t } from '@/translations/t';

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.achievements.Home': Record<never, never>;
    'nuvra.screens.achievements.Claim': { item: Achievement };
  }
}

export function openAchievements(presentation?: ModalLayout['presentation']): void {
  openModal(screen('nuvra.screens.achievements.Home'), {
    title: t('screenTitle_quests', 'Quests'),
    presentation,
  });
}

export function achievementOverlay({ achievement }: { achievement: Achievement }): void {
  // If two quests are completed at the same time, the second dialog only opens because its id is different.
  const id = `Claim ${achievement.id}`;
  openOverlay(screen('nuvra.screens.achievements.Claim', { item: achievement }, { id }));
}
