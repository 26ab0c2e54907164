import { useLayoutEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { wayBack } from './back';

/** What has had the focus and may get it back, the latest at the end. */
let visited: HTMLElement[] = [];

/** What a finger or the mouse chose, and not the keyboard. */
const tapped = new WeakSet<Element>();

/** What has just got the focus back, and when. */
let returned: { to: EventTarget | null; at: number } = { to: null, at: 0 };
/** Milliseconds in which a key is still meant for what has closed. */
const REST = 600;

const isInReach = (target: EventTarget | null) =>
  target instanceof Element && target.matches('body *:not(:disabled, [inert], [inert] *)');

const noteReturn = (to: EventTarget | null) => {
  returned = { to, at: performance.now() };
};

/** Whoever has written something since then means the next key. */
const forgetReturn = () => noteReturn(null);

function note({ target, relatedTarget }: FocusEvent) {
  if (!(target instanceof HTMLElement)) return;
  // The browser itself gives it back when one of its dialogs closes.
  if (relatedTarget instanceof Element && relatedTarget.closest('dialog:not([open])')) noteReturn(target);
  if (target.matches(':focus-visible')) tapped.delete(target);
  else tapped.add(target);
  // Whoever taps something else has done with the text. Its field would call the phone's keyboard again.
  const isDone = (element: Element) =>
    tapped.has(target) && element.matches('input, textarea') && isInReach(element);
  visited = [...visited.filter((element) => element !== target && !isDone(element)), target];
}

/** A touch beside a field leaves it on purpose. What closes, or is covered or disabled, loses the focus as well. */
function forget({ target, relatedTarget }: FocusEvent) {
  if (relatedTarget) return;
  // The browser tells before what closes has gone.
  queueMicrotask(() => {
    if (isInReach(target)) visited = visited.filter((element) => !isInReach(element));
  });
}

function giveBack() {
  visited = visited.filter(({ isConnected }) => isConnected);
  if (isInReach(document.activeElement)) return;
  visited.findLast((element) => {
    // After some typing the browser would draw a ring around what a finger has tapped.
    element.focus({ preventScroll: true, focusVisible: tapped.has(element) ? false : undefined });
    return isInReach(document.activeElement);
  });
  noteReturn(document.activeElement);
}

/** Whether the key presses there, and doesn't write or scroll. */
const isPressedBy = (key: string, target: HTMLElement) =>
  target.tabIndex >= 0 &&
  !target.matches(key === ' ' ? 'textarea, input:not([type="checkbox"])' : 'textarea');

/** A key that is held presses once, and one that is struck twice doesn't press what its first stroke uncovers. */
function restrain(event: KeyboardEvent) {
  const { target, key, repeat, timeStamp } = event;
  if (key !== 'Enter' && key !== ' ') return;
  if (!(target instanceof HTMLElement) || !isPressedBy(key, target)) return;
  if (!repeat && !(target === returned.to && timeStamp < returned.at + REST)) return;
  event.preventDefault();
  event.stopPropagation();
}

/**
 * The browser forgets the focus when what has it closes, and the keyboard would begin anew at the top of the page. So
 * it goes back to what had it before.
 */
export function followFocus(): () => void {
  document.addEventListener('focusin', note);
  document.addEventListener('focusout', forget);
  document.addEventListener('keydown', restrain, { capture: true });
  document.addEventListener('input', forgetReturn);
  // Once the change has been drawn.
  const stop = wayBack.listenToSteps(() => setTimeout(giveBack));
  return () => {
    document.removeEventListener('focusin', note);
    document.removeEventListener('focusout', forget);
    document.removeEventListener('keydown', restrain, { capture: true });
    document.removeEventListener('input', forgetReturn);
    stop();
  };
}

/** For the view of what opens above the rest: the keyboard goes on inside. */
export function useEntered(isOpen: boolean) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    const ground: unknown = view.current;
    // One of its fields may have the focus already.
    if (!isOpen || !(ground instanceof HTMLElement) || ground.contains(document.activeElement)) return;
    ground.tabIndex = -1;
    ground.style.outline = 'none';
    ground.focus({ preventScroll: true });
  }, [isOpen]);
  return view;
}
