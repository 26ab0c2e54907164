const during = (animationDelay: number, animationDuration: number) =>
  ({ animationDelay, animationDuration, animationFillMode: 'both' }) as const;

/** An item is `coming` until it is on top, then `waiting` until its image has loaded or failed. */
export type Phase = 'coming' | 'waiting' | 'revealed';

/** Milliseconds before an item appears, once it is `revealed`. */
export const ENTRANCE_DELAY = 250;

/** Opacity of hidden items. Not 0, since browsers only decode images that they render. */
export const UNSEEN = 0.01;

/** Animation: a light appears where the item on top will be. */
export const glimmerEntrance = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.5 }] },
    to: { opacity: 0.85, transform: [{ scale: 0.94 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(0, ENTRANCE_DELAY),
} as const;

export const glimmerExit = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  ...during(ENTRANCE_DELAY + 250, 400),
} as const;

export const itemEntrance = {
  animationName: {
    '0%': { opacity: UNSEEN, transform: [{ scale: 0.9 }] },
    '65%': { opacity: 1, transform: [{ scale: 1.05 }] },
    '100%': { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(ENTRANCE_DELAY, 250),
} as const;

/** Animation: the loader appears, but only if the image takes long to load. */
export const lateLoaderEntrance = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(800, 200),
} as const;

export const nameEntrance = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 14 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(1000, 300),
} as const;

export const pointsEntrance = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(500, 300),
} as const;

export const calloutAnimation = (delay: number) =>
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

export const tierGlowEntrance = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  ...during(500, 1000),
} as const;

export const burstEntrance = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0.2 }] },
    '30%': { opacity: 1, transform: [{ scale: 1.25 }] },
    '100%': { opacity: 0.35, transform: [{ scale: 1 }] },
  },
  animationTimingFunction: 'ease-out',
  ...during(ENTRANCE_DELAY, 900),
} as const;

export const burstRotation = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 50_000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;
