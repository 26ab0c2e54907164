import { onceOverlaysClose, screen } from '@/navigation/navigator';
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

/** News that takes the whole screen, once nobody is busy in a question or sheet. */
export function addFullscreenNotification(data: FullscreenNoticeData, extra?: FullscreenNoticeExtra): void {
  const options = { background: 'transparent' };
  const toast = screen('nuvra.screens.fullscreen.home', { data, extra }, { options });
  onceOverlaysClose(() => openBareModal(toast, { presentation: 'overFullScreen', severalAtOnce: true }));
}
