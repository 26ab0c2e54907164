const during = (animationDelay: number, animationDuration: number) =>
  ({ animationDelay, animationDuration, animationFillMode: 'both' }) as const;

/** Moments of an item's entrance, in milliseconds after the one before has gone. */
export const ENTRANCE = 250;

/** Grows a little beyond its size and comes back. */
export const entering = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.72 }] },
    '65%': { opacity: 1, transform: [{ scale: 1.05 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(ENTRANCE, 250),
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
