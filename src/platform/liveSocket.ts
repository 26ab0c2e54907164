import type { LiveEvent } from '@/data/records/liveEvents';
import { platformName } from './device';
import { logError } from './log';
import { keepConnected } from './serviceSocket';

let listener: ((event: LiveEvent) => void) | undefined;
let disconnect: (() => void) | undefined;

const isLiveEvent = (frame: unknown): frame is LiveEvent =>
  typeof frame === 'object' && frame !== null && 'type' in frame && typeof frame.type === 'string';

/** On Android, the payload of an "achievement" event becomes the quest itself, instead of a list with the quest. */
function toPlatformFormat({ type, payload }: LiveEvent): LiveEvent {
  const isBareRecord = type === 'achievement' && platformName === 'android' && Array.isArray(payload);
  return { type, payload: isBareRecord ? payload[0] : payload };
}

export const liveSocket = {
  connect(jwt: string): void {
    disconnect?.();
    disconnect = keepConnected({
      path: 'live',
      jwt,
      onFrame: (frame) => {
        if (isLiveEvent(frame)) listener?.(toPlatformFormat(frame));
        else logError('A live event without a type', frame);
      },
      onStatus: (status) => listener?.({ type: `socket/${status}` }),
    });
  },

  close(): void {
    disconnect?.();
    disconnect = undefined;
  },

  /** A new listener replaces the last one. */
  onEvent(next: (event: LiveEvent) => void): void {
    listener = next;
  },
};
