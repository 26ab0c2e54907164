import type { LiveEvent } from '@/data/records/liveEvents';
import { platformName } from './device';
import { logError } from './log';
import { keepConnected } from './serviceSocket';

let listener: ((event: LiveEvent) => void) | undefined;
let disconnect: (() => void) | undefined;

const isLiveEvent = (frame: unknown): frame is LiveEvent =>
  typeof frame === 'object' && frame !== null && 'type' in frame && typeof frame.type === 'string';

/** On Android a quest comes as the record itself, on iOS in a list like everything else. */
function asOnThisPlatform({ type, payload }: LiveEvent): LiveEvent {
  const isBareRecord = type === 'achievement' && platformName === 'android' && Array.isArray(payload);
  return { type, payload: isBareRecord ? payload[0] : payload };
}

/** What the service tells a signed-in user unasked. */
export const liveSocket = {
  /** Takes the place of an earlier connection. */
  connect(jwt: string): void {
    disconnect?.();
    disconnect = keepConnected({
      path: 'live',
      jwt,
      onFrame: (frame) => {
        if (isLiveEvent(frame)) listener?.(asOnThisPlatform(frame));
        else logError('A live event without a type', frame);
      },
      onStatus: (status) => listener?.({ type: `socket/${status}` }),
    });
  },

  close(): void {
    disconnect?.();
    disconnect = undefined;
  },

  /** There is one listener: a new one takes the place of the one before. */
  onEvent(next: (event: LiveEvent) => void): void {
    listener = next;
  },
};
