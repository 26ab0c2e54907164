/** Pseudorandom values. The same seed always gives the same ones. */
export interface Random {
  /** A number from 0 up to, but not including, 1. */
  fraction(): number;
  /** An integer between the two, both included. */
  whole(from: number, to: number): number;
  chance(probability: number): boolean;
  pick<Entry>(list: readonly Entry[]): Entry;
  /** Returns `amount` different entries of the list, in random order. If the list is shorter, returns all of them. */
  some<Entry>(list: readonly Entry[], amount: number): Entry[];
  uuid(): string;
  /** Returns an independent generator that continues with the same values as this one. */
  copy(): Random;
}

function hash(text: string): number {
  let value = 2166136261;
  for (let index = 0; index < text.length; index++) {
    value = Math.imul(value ^ text.charCodeAt(index), 16777619);
  }
  return value >>> 0;
}

export const createRandom = (seed: string): Random => randomFrom(hash(seed));

function randomFrom(start: number): Random {
  let state = start;

  // The mulberry32 generator.
  function fraction() {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 4294967296;
  }

  const whole = (from: number, to: number) => from + Math.floor(fraction() * (to - from + 1));
  const hex = (digits: number) => {
    let text = '';
    while (text.length < digits)
      text += Math.floor(fraction() * 0x10000000)
        .toString(16)
        .padStart(7, '0');
    return text.slice(0, digits);
  };

  return {
    fraction,
    whole,
    chance: (probability) => fraction() < probability,
    pick(list) {
      const entry = list[whole(0, list.length - 1)];
      if (entry === undefined) throw new Error('There is nothing to pick from.');
      return entry;
    },
    some(list, amount) {
      const rest = [...list];
      const chosen: typeof rest = [];
      while (rest.length > 0 && chosen.length < amount)
        chosen.push(...rest.splice(whole(0, rest.length - 1), 1));
      return chosen;
    },
    uuid: () => `${hex(8)}-${hex(4)}-4${hex(3)}-a${hex(3)}-${hex(12)}`,
    copy: () => randomFrom(state),
  };
}
