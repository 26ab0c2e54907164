import type { LiveEvent, LiveEventPayloads } from '@service/records';

export type Live = ReturnType<typeof createLive>;

export function createLive() {
  const listeners = new Map<number, Set<(event: LiveEvent) => void>>();

  return {
    /** Returns a function that stops listening. */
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
    /** Also accepts types of events that the service doesn't use, for the tools at `/dev`. */
    sendAny(userId: number, event: LiveEvent) {
      for (const listener of listeners.get(userId) ?? []) listener(event);
    },
  };
}
