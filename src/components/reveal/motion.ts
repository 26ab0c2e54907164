const during = (animationDelay: number, animationDuration: number) =>
  ({ animationDelay, animationDuration, animationFillMode: 'both' }) as const;

/** Unseen below another one; its turn has come, but not its picture; there to be seen. */
export type Phase = 'coming' | 'waiting' | 'revealed';

/** An item's entrance begins so many milliseconds after the one before has gone. */
export const ENTRANCE = 250;

/** Not quite nothing: the browser unpacks only those pictures that it draws. */
export const UNSEEN = 0.01;

/** Light gathers in the place of the next item … */
export const kindling = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.5 }] },
    to: { opacity: 0.85, transform: [{ scale: 0.94 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(0, ENTRANCE),
} as const;

/** … and goes out behind it. */
export const dimming = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  ...during(ENTRANCE + 250, 400),
} as const;

/** Comes out of its light, grows a little beyond its size and comes back. */
export const entering = {
  animationName: {
    '0%': { opacity: UNSEEN, transform: [{ scale: 0.9 }] },
    '65%': { opacity: 1, transform: [{ scale: 1.05 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(ENTRANCE, 250),
} as const;

/** Only a long wait needs a word. */
export const lingering = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(800, 200),
} as const;

/** Beside the item, once it has been seen. */
export const naming = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 14 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(1000, 300),
} as const;

export const gaining = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(500, 300),
} as const;

/** Stands for a moment, then rises and fades. */
export const calling = (delay: number) =>
  ({
    animationName: {
      '0%': { opacity: 0, transform: [{ translateY: 12 }, { scale: 0.6 }] },
      '10%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1.08 }] },
      '16%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
      '45%': { opacity: 1, transform: [{ translateY: -6 }, { scale: 1 }] },
      '100%': { opacity: 0, transform: [{ translateY: -70 }, { scale: 1 }] },
    },
    ...during(delay, 2000),
  }) as const;

export const glowing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(500, 1000),
} as const;

/** Light breaks out as the item arrives, and its rays keep turning. */
export const bursting = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.2 }] },
    '30%': { opacity: 1, transform: [{ scale: 1.25 }] },
    '100%': { opacity: 0.35, transform: [{ scale: 1 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(ENTRANCE, 900),
} as const;

export const turning = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 50_000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
