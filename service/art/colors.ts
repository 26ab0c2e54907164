/**
 * Blends colors channel by channel: hex text becomes three numbers, which are mixed and written
 * back as hex. `lighten` and `darken` mix towards white and a near black.
 */
type Channels = [number, number, number];

const channels = (color: string): Channels => {
  const value = Number.parseInt(color.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
};

/** Mixes two #rrggbb colors. A `share` of 0 returns the first one, 1 the second. */
export function mix(first: string, second: string, share: number) {
  const from = channels(first);
  const to = channels(second);
  // Darkening white by 0.5 gives red 255 + (5 - 255) * 0.5 = 130.
  const mixed = from.map((value, index) => Math.round(value + ((to[index] ?? 0) - value) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const lighten = (color: string, share: number) => mix(color, '#ffffff', share);
export const darken = (color: string, share: number) => mix(color, '#050509', share);
