/*
 * Turns the text messages of a replay into callbacks at a limited rate. Reading a message stores
 * the newest health or marks the end, then reports at once unless a timer is running. In that case
 * the timer reports later, so that changes in between merge into one report.
 */
import { SECOND } from '@/platform/time';
import type { CardsHealth } from '@/routes/game';

interface Listener {
  onHealth: (health: CardsHealth) => void;
  /** Called when the match is over, with the latest known health. */
  onEnd: (health: CardsHealth) => void;
}

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the messages that a replay's page posts. Reports changes at most once a second. */
export function createReplayReader({ onHealth, onEnd }: Listener) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let health: CardsHealth = {};
  let hasNewHealth = false;
  let isOver = false;

  const report = () => {
    // Flags are cleared and the timer is set before the callbacks run, so a message read during a
    // callback waits for the next report instead of being lost.
    const pending = { hasNewHealth, isOver };
    hasNewHealth = isOver = false;
    // Health at 0, 300 and 900 ms is reported at 0 and 1000. The timer at 2000 finds nothing and
    // isn't renewed, so health at 2500 is reported immediately.
    timer = pending.hasNewHealth || pending.isOver ? setTimeout(report, SECOND) : undefined;
    if (pending.hasNewHealth) onHealth(health);
    if (pending.isOver) onEnd(health);
  };

  return {
    read: (text: string) => {
      const message = parse(text);
      if (!isRecord(message)) return;
      if (message.message === 'round_ended') isOver = true;
      else if (typeof message.message === 'string') return;
      else {
        health = message as CardsHealth;
        hasNewHealth = true;
      }
      if (!timer) report();
    },
    stop: () => clearTimeout(timer),
  };
}
