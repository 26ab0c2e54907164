import type { CalendarEvent, SpinnerItem } from '@/data/records';
import { onceOverlaysClose, screen } from '@/navigation/navigator';
import { openModal, openOverlay, pushBare, pushTitled } from '@/navigation/open';
import { t } from '@/translations/t';

/** Component id of the Home tab's first screen. Use it to push a screen onto the tab's stack. */
export const HOME_ROOT = 'nuvra.home.screens.home';

/** `eventType` is 'end' if the event is over; otherwise, 'start'. */
export type CalendarEntry = CalendarEvent & { eventType: 'start' | 'end' };

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.home.screens.home': Record<never, never>;
    'nuvra.screens.Home.SpinnerModal': {
      /** Hides the screen's back button. Set this in a modal, which has a close button. */
      hideBack?: boolean;
    };
    'nuvra.screens.Home.SpinnerPrize': {
      /** The items that were on the wheel when the user spun it. */
      rewardsCollection: SpinnerItem[];
    };
    'nuvra.home.screens.NotificationPopUp': Record<never, never>;
    'nuvra.screens.Home.ContentCalendar': Record<never, never>;
    'nuvra.screens.Home.Article': { item: CalendarEntry };
  }
}

export function openSpinner(componentId = HOME_ROOT): void {
  pushBare(componentId, screen('nuvra.screens.Home.SpinnerModal'));
}

const TRANSPARENT_TOP_BAR = { topBar: { drawBehind: true, background: 'transparent' } };

export function openSpinnerModal(): void {
  const wheel = screen(
    'nuvra.screens.Home.SpinnerModal',
    { hideBack: true },
    { options: TRANSPARENT_TOP_BAR },
  );
  openModal(wheel);
}

export function openSpinnerPrize(rewardsCollection: SpinnerItem[]): void {
  const prize = screen(
    'nuvra.screens.Home.SpinnerPrize',
    { rewardsCollection },
    { options: TRANSPARENT_TOP_BAR },
  );
  onceOverlaysClose(() => openModal(prize, { presentation: 'overFullScreen' }));
}

/** Asks the user to allow push messages. */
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
