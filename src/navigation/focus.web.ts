import { useLayoutEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { backNavigation } from './backNavigation';

/** Elements that have had the focus and may get it back; the latest is last. */
let visited: HTMLElement[] = [];

/** Elements that got the focus without showing a focus ring, such as a button that was tapped. */
const tapped = new WeakSet<Element>();

/** The element that got the focus back last, and when. */
let returned: { to: EventTarget | null; at: number } = { to: null, at: 0 };
/** For this many milliseconds after a screen has closed, Enter and space may still be meant for that screen. */
const REST = 600;

const isInReach = (target: EventTarget | null) =>
  target instanceof Element && target.matches('body *:not(:disabled, [inert], [inert] *)');

const noteReturn = (to: EventTarget | null) => {
  returned = { to, at: performance.now() };
};

/** Makes `restrain` accept Enter and space again at once: a user who types knows where the focus is. */
const forgetReturn = () => noteReturn(null);

function note({ target, relatedTarget }: FocusEvent) {
  if (!(target instanceof HTMLElement)) return;
  // When a native `dialog` closes, the browser restores the focus itself. Remember which element got it.
  if (relatedTarget instanceof Element && relatedTarget.closest('dialog:not([open])')) noteReturn(target);
  if (target.matches(':focus-visible')) tapped.delete(target);
  else tapped.add(target);
  // Tapping something else means that the user has finished typing. Focusing the text field again would reopen the
  // phone's keyboard.
  const isDone = (element: Element) =>
    tapped.has(target) && element.matches('input, textarea') && isInReach(element);
  visited = [...visited.filter((element) => element !== target && !isDone(element)), target];
}

/** A touch outside the focused element removes the focus on purpose, so nothing on this screen gets it back later. */
function forget({ target, relatedTarget }: FocusEvent) {
  if (relatedTarget) return;
  // An element that is being removed, covered or disabled loses the focus too, but shouldn't be forgotten. The browser
  // may send `focusout` before that has happened.
  queueMicrotask(() => {
    if (isInReach(target)) visited = visited.filter((element) => !isInReach(element));
  });
}

function giveBack() {
  visited = visited.filter(({ isConnected }) => isConnected);
  if (isInReach(document.activeElement)) return;
  visited.findLast((element) => {
    // After typing, the browser would otherwise show a focus ring on an element that was tapped.
    element.focus({ preventScroll: true, focusVisible: tapped.has(element) ? false : undefined });
    return isInReach(document.activeElement);
  });
  noteReturn(document.activeElement);
}

/** Whether the key activates the element, instead of typing or scrolling. */
const isPressedBy = (key: string, target: HTMLElement) =>
  target.tabIndex >= 0 &&
  !target.matches(key === ' ' ? 'textarea, input:not([type="checkbox"])' : 'textarea');

/**
 * Ignores Enter and space while they are held down, and right after a closing screen has returned the focus: the user
 * didn't mean to press the element that has it now.
 */
function restrain(event: KeyboardEvent) {
  const { target, key, repeat, timeStamp } = event;
  if (key !== 'Enter' && key !== ' ') return;
  if (!(target instanceof HTMLElement) || !isPressedBy(key, target)) return;
  if (!repeat && !(target === returned.to && timeStamp < returned.at + REST)) return;
  event.preventDefault();
  event.stopPropagation();
}

/**
 * When the focused element is removed, the browser drops the focus, and keyboard users would lose their place. This
 * returns the focus to the element that had it before.
 */
export function restoreFocus(): () => void {
  document.addEventListener('focusin', note);
  document.addEventListener('focusout', forget);
  document.addEventListener('keydown', restrain, { capture: true });
  document.addEventListener('input', forgetReturn);
  // A screen, menu or overlay may have closed, and the focused element with it. Wait until that has been rendered.
  const stop = backNavigation.listenToSteps(() => setTimeout(giveBack));
  return () => {
    document.removeEventListener('focusin', note);
    document.removeEventListener('focusout', forget);
    document.removeEventListener('keydown', restrain, { capture: true });
    document.removeEventListener('input', forgetReturn);
    stop();
  };
}

export function useFocusOnOpen(isOpen: boolean) {
  const view = useRef<ViewInstance>(null);
  useLayoutEffect(() => {
    const element: unknown = view.current;
    // A text field in the opened screen may already have the focus.
    if (!isOpen || !(element instanceof HTMLElement) || element.contains(document.activeElement)) return;
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
  }, [isOpen]);
  return view;
}
