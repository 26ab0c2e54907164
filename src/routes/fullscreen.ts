import { screen } from '@/navigation/navigator';
import { openBareModal } from '@/navigation/open';

export interface FullscreenNoticeData {
  title: string;
  subtitle: string;
  type?: string;
}

export interface FullscreenNoticeExtra {
  /** Address of a picture. */
  image?: string;
  text?: string;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.fullscreen.home': { data: FullscreenNoticeData; extra?: FullscreenNoticeExtra };
  }
}

/** News that takes the whole screen. */
export function addFullscreenNotification(data: FullscreenNoticeData, extra?: FullscreenNoticeExtra): void {
  const options = { background: 'transparent' };
  openBareModal(screen('nuvra.screens.fullscreen.home', { data, extra }, { options }), {
    presentation: 'overFullScreen',
  });
}
