import closeIcon from '@assets/images/icons/close_icon.png';
import { colors } from '@/theme/colors';
import { defaults } from './defaults';
import { push, showModal, showOverlay } from './navigator';
import type { ModalLayout, ScreenLayout, ScreenOptions, TopBarButton } from './types';

/* Shortcuts for the usual ways to open a screen. The screen's own options override theirs. */

export const HIDDEN_TOP_BAR: ScreenOptions = { topBar: { visible: false, drawBehind: true } };

const withOptions = (shown: ScreenLayout, options: ScreenOptions): ScreenLayout => ({
  ...shown,
  options: { ...options, ...shown.options, topBar: { ...options.topBar, ...shown.options.topBar } },
});

export const closeButton = (id: string): TopBarButton => ({
  id,
  icon: closeIcon,
  color: colors.inactive,
  accessibilityLabel: defaults.get()?.topBar.closeLabel ?? 'Close',
  closes: true,
});

type ModalPlace = Pick<ModalLayout, 'id' | 'presentation' | 'animation' | 'severalAtOnce'>;

export interface ModalBar extends ModalPlace {
  title?: string;
  /**
   * Id of the close button. "closeModal" closes all modals, except during sign-up. Other ids normally close only this
   * modal. With `false`, there is no button.
   */
  closeButtonId?: string | false;
}

export function openModal(
  shown: ScreenLayout,
  { title = '', closeButtonId = 'closeModal', presentation = 'sheet', ...place }: ModalBar = {},
): void {
  const rightButtons = closeButtonId === false ? [] : [closeButton(closeButtonId)];
  const topBar = { visible: true, title, rightButtons };
  showModal({ ...place, presentation, screens: [withOptions(shown, { topBar })] });
}

export function openBareModal(
  shown: ScreenLayout,
  { presentation = 'fullScreen', ...place }: ModalPlace = {},
): void {
  showModal({ ...place, presentation, screens: [withOptions(shown, HIDDEN_TOP_BAR)] });
}

/** `from`: any screen of the stack, or the stack's id. */
export function pushTitled(from: string, shown: ScreenLayout, title: string): void {
  push(from, withOptions(shown, { topBar: { visible: true, title }, hidesBottomTabs: false }));
}

export function pushBare(from: string, shown: ScreenLayout): void {
  push(from, withOptions(shown, { ...HIDDEN_TOP_BAR, hidesBottomTabs: false }));
}

export function pushAtOnce(from: string, shown: ScreenLayout): void {
  pushBare(from, withOptions(shown, { animation: 'none' }));
}

export function openOverlay(shown: ScreenLayout): string {
  return showOverlay({ screen: withOptions(shown, { ...HIDDEN_TOP_BAR, background: 'transparent' }) });
}
