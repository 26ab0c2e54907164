import type { ColorName } from '@/theme/colors';

const LABELS = new Map([
  ['craft', 'Craft'],
  ['iap', 'Bundle'],
  ['reward', 'Reward'],
  ['zarn', 'Zarn'],
  ['spinner', 'Prize Wheel'],
  ['store', 'Store'],
]);

export const acquireTypeLabel = (type: string): string =>
  LABELS.get(type) ?? (type ? type.charAt(0).toUpperCase() + type.slice(1) : '???');

/**
 * How many ways there are to get a pack.
 * - 'single': one.
 * - 'storePair': the store and one other.
 * - 'noStore': several, but not the store.
 * - 'mixed': the store and several others.
 */
type Kind = 'single' | 'storePair' | 'noStore' | 'mixed';

const kindOf = (types: readonly string[], others: readonly string[]): Kind => {
  if (types.length === 1) return 'single';
  if (others.length === types.length) return 'noStore';
  return types.length === 2 ? 'storePair' : 'mixed';
};

/** Text before the list of ways to get a pack. Depends on the first way other than the store. */
const PREFIXES: Record<string, Record<Kind, string>> = {
  iap: { single: 'Only', storePair: 'Store &', noStore: 'Only', mixed: 'Via' },
  craft: { single: 'Only', storePair: '', noStore: 'Only', mixed: 'Via' },
  reward: { single: 'Only', storePair: '', noStore: 'Only', mixed: 'Via' },
  spinner: { single: 'Only', storePair: '', noStore: 'Only', mixed: 'Via' },
  zarn: {
    single: 'Exclusive to',
    storePair: 'Available on',
    noStore: 'Exclusively via',
    mixed: 'Available via',
  },
};

interface Look {
  /** Colors of the gradient, from the bottom left to the top right. */
  background: [ColorName, ColorName];
  prefix: ColorName;
}

const BLUE: Look = { background: ['superiorTier', 'superiorTierDark'], prefix: 'white' };
const LOOKS: Record<Kind, Look> = {
  single: { background: ['epicTier', 'epicTierDark'], prefix: 'epicTierText' },
  noStore: { background: ['limitedTier', 'limitedTierDark'], prefix: 'limitedTierText' },
  storePair: BLUE,
  mixed: BLUE,
};

/** Returns undefined if there is no way to get the pack except the store. */
export function describeAcquireTypes(types: readonly string[]) {
  const others = types.filter((type) => type !== 'store');
  const [first] = others;
  if (first === undefined) return undefined;
  const kind = kindOf(types, others);
  const prefixes = Object.hasOwn(PREFIXES, first) ? PREFIXES[first] : undefined;
  const look = LOOKS[kind];
  return {
    prefix: prefixes?.[kind] ?? '',
    labels: prefixes ? others.map(acquireTypeLabel).join(', ') : '',
    background: look.background,
    prefixColor: look.prefix,
    labelColor: first === 'zarn' ? look.prefix : 'white',
  } as const;
}
