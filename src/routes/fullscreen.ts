/*
 * Shows a notice in a transparent modal above the current screen. The layout is built at once, but
 * opening it is left to `onceOverlaysClose`.
 */
import { onceOverlaysClose, screen } from '@/navigation/navigator';
import { openBareModal } from '@/navigation/open';

export interface FullscreenNoticeData {
  title: string;
  subtitle: string;
  type?: string;
}

export interface FullscreenNoticeExtra {
  /** URL of an image. */
  image?: string;
  text?: string;
}

declare module '@/navigation/types' {
  interface ScreenProps {
    'nuvra.screens.fullscreen.home': { data: FullscreenNoticeData; extra?: FullscreenNoticeExtra };
  }
}

export function addFullscreenNotification(data: FullscreenNoticeData, extra?: FullscreenNoticeExtra): void {
  const options = { background: 'transparent' };
  const message = screen('nuvra.screens.fullscreen.home', { data, extra }, { options });
  // `overFullScreen` keeps the content below rendered, which the transparent background needs in
  // order to show it.
  onceOverlaysClose(() => openBareModal(message, { presentation: 'overFullScreen', severalAtOnce: true }));
}
