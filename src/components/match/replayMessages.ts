import { SECOND } from '@/platform/time';
import type { CardsHealth } from '@/routes/game';

interface Listener {
  onHealth: (health: CardsHealth) => void;
  /** The match is over; `health` as it was told last. */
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

/**
 * Hands on what a replay's page posts: the first message at once, and then once a second what counts of those that
 * have come meanwhile. That is the last health, and the end even if something followed it.
 */
export function createReplayReader({ onHealth, onEnd }: Listener) {
  let pause: ReturnType<typeof setTimeout> | undefined;
  let health: CardsHealth = {};
  let isHealthNew = false;
  let isOver = false;

  const handOn = () => {
    const news = { isHealthNew, isOver };
    isHealthNew = isOver = false;
    pause = news.isHealthNew || news.isOver ? setTimeout(handOn, SECOND) : undefined;
    if (news.isHealthNew) onHealth(health);
    if (news.isOver) onEnd(health);
  };

  return {
    read: (text: string) => {
      const message = parse(text);
      if (!isRecord(message)) return;
      if (message.message === 'round_ended') isOver = true;
      else if (typeof message.message === 'string') return;
      else {
        health = message as CardsHealth;
        isHealthNew = true;
      }
      if (!pause) handOn();
    },
    stop: () => clearTimeout(pause),
  };
}
