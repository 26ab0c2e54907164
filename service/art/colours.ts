/**
 * Splits hex colours into red, green and blue, blends each and joins them again; `lighten` and
 * `darken` fix the second colour.
 */
type Channels = [number, number, number];

const channels = (colour: string): Channels => {
  // Needs all six digits: '#fff' would be read as 0, 15, 255.
  const value = Number.parseInt(colour.slice(1), 16);
  return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
};

/** `share` of the second colour in the first; both written #rrggbb. */
export function mix(first: string, second: string, share: number) {
  const from = channels(first);
  const to = channels(second);
  const mixed = from.map((value, index) => Math.round(value + ((to[index] ?? 0) - value) * share));
  // Padding keeps 5 as '05'.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const lighten = (colour: string, share: number) => mix(colour, '#ffffff', share);
export const darken = (colour: string, share: number) => mix(colour, '#050509', share);
