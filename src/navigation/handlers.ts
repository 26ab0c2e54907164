import { useContext, useEffect, useEffectEvent } from 'react';
import { ScreenContext } from './screenContext';
import type { ScreenInstance } from './screenInstances';

interface Handler {
  instance: ScreenInstance;
  /** Returns true if it handled the press of the back button or the X, so that nothing else happens. */
  handle: () => boolean;
}

/** Lets screens handle a press of the back button or the X before the navigator does. */
function createHandlers() {
  let handlers: Handler[] = [];
  return {
    /** Calls the screen's handlers, newest first, until one returns true. */
    isHandledBy: (instance: ScreenInstance): boolean =>
      handlers
        .filter((handler) => handler.instance === instance)
        .some((_, i, own) => own.at(-1 - i)?.handle()),

    useHandler: (handle: () => boolean): void => {
      const instance = useContext(ScreenContext)?.instance;
      const latest = useEffectEvent(handle);
      useEffect(() => {
        if (!instance) return undefined;
        const handler = { instance, handle: () => latest() };
        handlers.push(handler);
        return () => {
          handlers = handlers.filter((other) => other !== handler);
        };
      }, [instance]);
    },
  };
}

export const backHandlers = createHandlers();
export const closeHandlers = createHandlers();

/**
 * While the calling screen is on top, calls `handler` when the user presses the back button of Android or the browser.
 * Return true to stay. The top bar's back arrow and the swipe back on iPhones don't call it.
 */
export function useBack(handler: () => boolean): void {
  backHandlers.useHandler(handler);
}

/**
 * Sets what the X in the calling screen's top bar does instead of closing its modal. Don't use the button id
 * "closeModal", which normally closes all modals.
 */
export function useCloseModal(handler: () => void): void {
  closeHandlers.useHandler(() => {
    handler();
    return true;
  });
}
