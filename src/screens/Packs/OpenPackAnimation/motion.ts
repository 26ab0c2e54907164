/** In milliseconds from the start of the animation. */
export const TIMES = { cracks: [300, 600, 900], swell: 1450, burst: 1750, end: 2300 } as const;

/**
 * The fill mode 'both' applies `from` during the delay and keeps `to` afterwards. Without it, an
 * element meant to appear later would be visible from the start.
 */
const change = (from: object, to: object, animationDelay: number, animationDuration: number) =>
  ({
    animationName: { from, to },
    animationDelay,
    animationDuration,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  }) as const;

const scale = (factor: number) => ({ transform: [{ scale: factor }] });

/**
 * With a duration of 1 ms, the crack appears at once instead of fading in.
 */
export const cracking = (at: number) => change({ opacity: 0 }, { opacity: 1 }, at, 1);

/**
 * The offset is applied along the rotated axis, because it comes after the rotation in the list.
 */
const shake = (degrees: number, offset: number) => ({
  transform: [{ rotate: `${degrees}deg` }, { translateX: offset }],
});

/**
 * The delays and durations depend on each other. The trembling lasts 1750 ms, so its still phases
 * end at 17, 34 and 51 percent, or about 298, 595 and 893 ms, just before the cracks at 300, 600
 * and 900. If `TIMES.cracks` or `TIMES.burst` changes, these percentages must change too. The
 * light grows from 300 to 1750 ms, up to the burst, and the white starts at 2000 and is full at
 * 2300, which is `TIMES.end`. The splinters run on past that, until 4500 ms.
 */
export const motion = {
  backgroundFade: { transitionProperty: 'opacity', transitionDuration: 400 },
  /** Animation: the pack shakes with each crack, and then until it bursts. */
  trembling: {
    animationName: {
      '0%': shake(0, 0),
      '17%': shake(0, 0),
      '18%': shake(-2.2, -4),
      '20%': shake(2, 4),
      '23%': shake(0, 0),
      '34%': shake(0, 0),
      '35%': shake(3, 6),
      '37%': shake(-3, -6),
      '39%': shake(2, 3),
      '42%': shake(0, 0),
      '51%': shake(0, 0),
      '52%': shake(-4, -7),
      '55%': shake(4, 7),
      '58%': shake(-3, -5),
      '62%': shake(2.4, 5),
      '66%': shake(-2.4, -5),
      '70%': shake(2.4, 5),
      '74%': shake(-2.8, -6),
      '78%': shake(2.8, 6),
      '82%': shake(-3.2, -6),
      '86%': shake(3.2, 7),
      '90%': shake(-3.4, -7),
      '95%': shake(3.4, 7),
      '100%': shake(0, 0),
    },
    animationDuration: TIMES.burst,
    animationTimingFunction: 'linear',
    animationFillMode: 'both',
  },
  swelling: change(scale(1), scale(1.15), TIMES.swell, 350),
  bursting: change(scale(1), scale(5), TIMES.burst, 300),
  splinters: {
    animationName: {
      '0%': { opacity: 0, ...scale(1) },
      '25%': { opacity: 0, ...scale(1.25) },
      '50%': { opacity: 1, ...scale(1.5) },
      '100%': { opacity: 1, ...scale(2) },
    },
    animationDelay: 500,
    animationDuration: 4000,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  },
  flooding: change({ opacity: 0 }, { opacity: 1 }, TIMES.burst, 200),
  /** Animation: the screen turns white, since the reveal starts with a white flash. */
  blinding: change({ opacity: 0 }, { opacity: 1 }, TIMES.burst + 250, 300),
  growingLight: change({ opacity: 0, ...scale(0.5) }, { opacity: 1, ...scale(1.15) }, TIMES.cracks[0], 1450),
  turningRays: change(
    { opacity: 0, transform: [{ rotate: '0deg' }, { scale: 0.6 }] },
    { opacity: 0.9, transform: [{ rotate: '50deg' }, { scale: 1.5 }] },
    TIMES.cracks[1],
    1500,
  ),
} as const;
