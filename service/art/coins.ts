/**
 * Draws single coins and triangular piles of them as SVG markup. `coinPile` chooses the rows,
 * works out a coin size that fits the width, and places scaled copies of what `coin` returns for
 * the kind.
 */
export type Coin = 'nuvcoin' | 'silvercoin' | 'boost';

interface Metal {
  light: string;
  main: string;
  deep: string;
  ink: string;
}

const METALS: Record<Coin, Metal> = {
  nuvcoin: { light: '#fff0bd', main: '#f0b93f', deep: '#8c5a10', ink: '#6d4208' },
  silvercoin: { light: '#ffffff', main: '#b4bccb', deep: '#596072', ink: '#414759' },
  boost: { light: '#c9fff0', main: '#1fc6b4', deep: '#07615f', ink: '#044543' },
};

/** Draws a coin, 256 x 256. */
export function coin(kind: Coin) {
  const { light, main, deep, ink } = METALS[kind];
  const symbol =
    kind === 'boost'
      ? 'M140 66 92 134H122L112 182 164 110H132Z'
      : 'M88 166V92L98 82H118L148 134V82H168V156L158 166H138L108 114V166Z';
  // Every coin of a kind in a pile repeats this id, which works because their gradients are
  // identical.
  const id = `coin-${kind}`;
  return `
    <defs><linearGradient id="${id}" x1="0.2" y1="0" x2="0.8" y2="1"><stop offset="0" stop-color="${light}"/><stop offset="0.55" stop-color="${main}"/><stop offset="1" stop-color="${deep}"/></linearGradient></defs>
    <circle cx="128" cy="128" r="108" fill="${deep}"/><circle cx="128" cy="124" r="104" fill="url(#${id})"/>
    <circle cx="128" cy="124" r="78" fill="none" stroke="${deep}" stroke-opacity="0.55" stroke-width="10"/>
    <path d="${symbol}" fill="${ink}"/>`;
}

/** Draws a pile of coins, 400 x 400. It has as many rows as `amount`, up to four. */
export function coinPile(kind: Coin, amount: number) {
  const rows = amount <= 1 ? [1] : amount <= 2 ? [2, 1] : amount <= 3 ? [3, 2, 1] : [4, 3, 2, 1];
  // Neighbours overlap, each adding 0.66 of a coin's width. For two rows, 400 / (2 * 0.66 + 0.5)
  // gives about 219.8.
  const size = 400 / ((rows[0] ?? 1) * 0.66 + 0.5);
  const coins = rows.flatMap((count, row) =>
    Array.from({ length: count }, (_, index) => {
      const x = 200 + (index - (count - 1) / 2) * size * 0.66 - size / 2;
      // Rows go from the bottom up, so higher coins cover lower ones.
      const y = 400 - size - row * size * 0.46;
      return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${(size / 256).toFixed(3)})">${coin(kind)}</g>`;
    }),
  );
  // Half of the space left above the pile, which centres it vertically: about 39.6 for two rows.
  const lift = (400 - size - (rows.length - 1) * size * 0.46) / 2;
  return `<g transform="translate(0 ${-lift.toFixed(1)})">${coins.join('')}</g>`;
}
