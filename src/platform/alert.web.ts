import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightRegular } from '@/theme/fonts';
import type { AlertButton, AlertContent } from './alert';
import { acceptPress, guardOpeningSheet, recordTouch } from './repeatedTaps';

/**
 * Shows an HTML dialog, because `window.alert` would block the whole page. The browser keeps the dialog on top and the
 * focus inside, and restores the focus afterwards. Several alerts are stacked, as on iPhones.
 */
export function showAlert({ title, message, buttons, cancelable = false }: AlertContent): void {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title);
  Object.assign(dialog.style, DIALOG_STYLE);

  const close = (pressed?: AlertButton) => {
    dialog.close();
    dialog.remove();
    pressed?.onPress?.();
  };

  dialog.append(textLine(title, TITLE_STYLE));
  if (message) dialog.append(textLine(message, MESSAGE_STYLE));
  const row = document.createElement('div');
  Object.assign(row.style, ROW_STYLE);
  const shown: AlertButton[] = buttons?.length ? buttons : [{ text: 'OK' }];
  row.append(...shown.map((button) => buttonElement(button, () => close(button))));
  dialog.append(row);

  dialog.addEventListener('keydown', (event) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    if (cancelable) close();
  });
  dialog.addEventListener('touchstart', recordTouch, { passive: true });
  // After a long press, the dialog may open under the finger. Releasing the finger must not press a button.
  let isTouched = false;
  dialog.addEventListener('pointerdown', () => {
    isTouched = true;
  });
  // `detail` is 0 if a key was pressed instead of a mouse button.
  const isMeant = (event: MouseEvent) => (isTouched || event.detail === 0) && acceptPress(event);
  dialog.addEventListener('click', (event) => isMeant(event) || event.stopImmediatePropagation(), {
    capture: true,
  });
  dialog.addEventListener('cancel', (event) => event.preventDefault());
  dialog.addEventListener('click', (event) => {
    if (cancelable && event.target === dialog && isOutside(event, dialog)) close();
  });

  document.body.append(dialog);
  dialog.showModal();
  guardOpeningSheet(0);
}

function textLine(text: string, style: object): HTMLElement {
  const line = document.createElement('p');
  line.textContent = text;
  Object.assign(line.style, style);
  return line;
}

function buttonElement({ text, style }: AlertButton, onClick: () => void): HTMLElement {
  const button = document.createElement('button');
  button.type = 'button';
  button.textContent = text;
  Object.assign(button.style, BUTTON_STYLE, {
    color: style === 'destructive' ? colors.negative : style === 'cancel' ? colors.light : colors.white,
  });
  button.addEventListener('click', onClick);
  return button;
}

/** Whether a click hit the dimmed page. Browsers report it as a click on the dialog, so compare the positions. */
function isOutside({ clientX, clientY }: MouseEvent, dialog: HTMLDialogElement): boolean {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return clientX < left || clientX > right || clientY < top || clientY > bottom;
}

const DIALOG_STYLE = {
  boxSizing: 'border-box',
  width: '300px',
  maxWidth: 'calc(100% - 40px)',
  margin: 'auto',
  padding: '22px 20px 8px',
  border: 'none',
  borderRadius: '14px',
  background: colors.lightestPurple,
  color: colors.white,
  textAlign: 'center',
  textWrap: 'balance',
};
const TITLE_STYLE = { margin: '0', fontSize: '17px', lineHeight: '22px', ...fontWeightBold() };
const MESSAGE_STYLE = {
  margin: '8px 0 0',
  fontSize: '14px',
  lineHeight: '20px',
  color: colors.light,
  whiteSpace: 'pre-line',
  ...fontWeightRegular(),
};
const ROW_STYLE = { display: 'flex', flexWrap: 'wrap', justifyContent: 'center', marginTop: '12px' };
const BUTTON_STYLE = {
  flex: '1 1 auto',
  minHeight: '44px',
  padding: '0 12px',
  border: 'none',
  background: 'none',
  fontSize: '15px',
  cursor: 'pointer',
  ...fontWeightBold(),
};
