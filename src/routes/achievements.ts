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

/** The quests. */
export function openAchievements(presentation?: ModalLayout['presentation']): void {
  openModal(screen('nuvra.screens.achievements.Home'), {
    title: t('screenTitle_quests', 'Quests'),
    presentation,
  });
}

/** Offers a quest's reward. */
export function achievementOverlay({ achievement }: { achievement: Achievement }): void {
  // Its own id: of two quests that are completed at once both are offered.
  const id = `Claim ${achievement.id}`;
  openOverlay(screen('nuvra.screens.achievements.Claim', { item: achievement }, { id }));
}
