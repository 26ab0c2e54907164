import { useContext, useEffect, useEffectEvent } from 'react';
import { ScreenContext } from './screenContext';
import type { ScreenInstance } from './screenInstances';

interface Handler {
  showing: ScreenInstance;
  /** True: handled, nothing more is to be done. */
  handle: () => boolean;
}

/** What screens do themselves about a press before the navigator does its part. */
function createHandlers() {
  let handlers: Handler[] = [];
  return {
    /** Asks the screen's handlers, the last one added first, until one has handled the press. */
    isHandledBy: (showing: ScreenInstance): boolean =>
      handlers.filter((handler) => handler.showing === showing).some((_, i, own) => own.at(-1 - i)?.handle()),

    /** Adds one for as long as the calling component is shown. */
    useHandler: (handle: () => boolean): void => {
      const showing = useContext(ScreenContext)?.showing;
      const latest = useEffectEvent(handle);
      useEffect(() => {
        if (!showing) return undefined;
        const handler = { showing, handle: () => latest() };
        handlers.push(handler);
        return () => {
          handlers = handlers.filter((other) => other !== handler);
        };
      }, [showing]);
    },
  };
}

export const backHandlers = createHandlers();
export const closeHandlers = createHandlers();

/** While the calling screen is on top, `handler` gets "back" first; true means handled. */
export function useBack(handler: () => boolean): void {
  backHandlers.useHandler(handler);
}

/**
 * Sets what the X in the calling screen's top bar does instead of closing its modal. (Only a button with the id
 * "closeModal" closes all modals.)
 */
export function useCloseModal(handler: () => void): void {
  closeHandlers.useHandler(() => {
    handler();
    return true;
  });
}
