import type { LiveEvent, LiveEventPayloads } from '@service/records';

export type Live = ReturnType<typeof createLive>;

/** The open live-event connections of the users. */
export function createLive() {
  const listeners = new Map<number, Set<(event: LiveEvent) => void>>();

  return {
    /** Answers how to end it. */
    listen(userId: number, listener: (event: LiveEvent) => void) {
      const own = listeners.get(userId) ?? new Set();
      listeners.set(userId, own.add(listener));
      return () => {
        own.delete(listener);
      };
    },
    send<Type extends keyof LiveEventPayloads>(userId: number, type: Type, payload: LiveEventPayloads[Type]) {
      this.sendAny(userId, { type, payload });
    },
    /** An event that only the development page sends. */
    sendAny(userId: number, event: LiveEvent) {
      for (const listener of listeners.get(userId) ?? []) listener(event);
    },
  };
}
