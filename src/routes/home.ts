import type { CalendarEvent, SpinnerItem } from '@/data/records';
import { onceOverlaysClose, screen } from '@/navigation/navigator';
import { openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import { t } from '@/translations/t';

/** Component id of the Home tab's root, by which its stack is known too. */
export const HOME_ROOT = 'nuvra.home.screens.home';

/** A calendar entry: an event appears once for its start and once for its end. */
export type CalendarEntry = CalendarEvent & { eventType: 'start' | 'end' };

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.home.screens.home': Record<never, never>;
    'nuvra.screens.Home.SpinnerModal': {
      /** The screen then draws no back button of its own. */
      hideBack?: boolean;
    };
    'nuvra.screens.Home.SpinnerPrize': {
      /** The wheel's items as they stood in the turn. */
      rewardsCollection: SpinnerItem[];
    };
    'nuvra.home.screens.NotificationPopUp': Record<never, never>;
    'nuvra.screens.Home.ContentCalendar': Record<never, never>;
    'nuvra.screens.Home.Article': { item: CalendarEntry };
  }
}

/** The prize wheel, on the Home tab's stack unless another is named. */
export function openSpinner(componentId = HOME_ROOT): void {
  pushBare(componentId, screen('nuvra.screens.Home.SpinnerModal'));
}

export function openSpinnerModal(): void {
  const wheel = screen(
    'nuvra.screens.Home.SpinnerModal',
    { hideBack: true },
    { options: { topBar: { drawBehind: true, background: 'transparent' } } },
  );
  openModal(wheel);
}

/** The wheel opens it by itself: a question that lies over the wheel is answered first. */
export function openSpinnerPrize(rewardsCollection: SpinnerItem[]): void {
  const prize = screen('nuvra.screens.Home.SpinnerPrize', { rewardsCollection });
  onceOverlaysClose(() => openModal(prize, { presentation: 'overFullScreen' }));
}

/** Asks for the permission to send push messages. */
export function openNotificationPopUp(): void {
  openOverlay(screen('nuvra.home.screens.NotificationPopUp', {}, { id: 'NotificationPopUp' }));
}

export function openArticle(componentId: string, item: CalendarEntry): void {
  pushTitled(
    componentId,
    screen('nuvra.screens.Home.Article', { item }),
    t('screenTitle_article', 'Article'),
  );
}
