import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { wayBack } from './back';

/** What has had the focus and may get it back, the latest at the end. */
let visited: HTMLElement[] = [];

/** What a finger or the mouse chose, and not the keyboard. */
const tapped = new WeakSet<Element>();

const isInReach = (target: EventTarget | null) =>
  target instanceof Element && target.matches('body *:not(:disabled, [inert], [inert] *)');

function note({ target }: FocusEvent) {
  if (!(target instanceof HTMLElement)) return;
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
}

/**
 * The browser forgets the focus when what has it closes, and the keyboard would begin anew at the top of the page. So
 * it goes back to what had it before.
 */
export function followFocus(): () => void {
  document.addEventListener('focusin', note);
  document.addEventListener('focusout', forget);
  // Once the change has been drawn.
  const stop = wayBack.listenToSteps(() => setTimeout(giveBack));
  return () => {
    document.removeEventListener('focusin', note);
    document.removeEventListener('focusout', forget);
    stop();
  };
}

/** For the view of what opens above the rest: the keyboard goes on inside. */
export function useEntered(isOpen: boolean) {
  const view = useRef<View>(null);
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
