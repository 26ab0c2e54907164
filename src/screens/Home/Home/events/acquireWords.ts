/*
 * Turns the list of ways to get a pack into the words and theme colors of a badge. The store is
 * set aside first; the rest decides the kind, and the kind then picks both the prefix and the
 * colors. The first way beside the store selects the row of prefixes, so the order of the input
 * matters.
 */
import type { ColorName } from '@/theme/colors';

const LABELS = new Map([
  ['craft', 'Craft'],
  ['iap', 'Bundle'],
  ['reward', 'Reward'],
  ['zarn', 'Zarn'],
  ['spinner', 'Prize Wheel'],
  ['store', 'Store'],
]);

/**
 * A type without a label gets its first letter raised, so 'promo' becomes 'Promo'. An empty string
 * becomes '???'.
 */
export const acquireTypeLabel = (type: string): string =>
  LABELS.get(type) ?? (type ? type.charAt(0).toUpperCase() + type.slice(1) : '???');

type Kind = 'single' | 'storePair' | 'noStore' | 'mixed';

/**
 * Expects `others` to be non-empty, so a single type can't be the store. Equal lengths mean that
 * the filter removed nothing. For example, ['store', 'craft', 'iap'] has 3 types and 2 others,
 * which makes it 'mixed'.
 */
const kindOf = (types: readonly string[], others: readonly string[]): Kind => {
  if (types.length === 1) return 'single';
  if (others.length === types.length) return 'noStore';
  return types.length === 2 ? 'storePair' : 'mixed';
};

/** The words before the names of the ways, by the first way beside the store. */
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
  /** From one corner to the other. */
  ground: [ColorName, ColorName];
  prefix: ColorName;
}

/**
 * Shared by the two kinds that combine the store with something else.
 */
const BLUE: Look = { ground: ['superiorTier', 'superiorTierDark'], prefix: 'white' };
const LOOKS: Record<Kind, Look> = {
  single: { ground: ['epicTier', 'epicTierDark'], prefix: 'epicTierText' },
  noStore: { ground: ['limitedTier', 'limitedTierDark'], prefix: 'limitedTierText' },
  storePair: BLUE,
  mixed: BLUE,
};

/** How a pack can be had, when the store alone doesn't say it all. */
export function acquireWords(types: readonly string[]) {
  const others = types.filter((type) => type !== 'store');
  const [first] = others;
  // An empty list and a list with nothing but the store both end here.
  if (first === undefined) return undefined;
  const kind = kindOf(types, others);
  // `Object.hasOwn` keeps a type such as 'constructor' from finding an inherited member. An
  // unknown first way leaves the prefix and labels empty, but still gets the colors of its kind.
  const prefixes = Object.hasOwn(PREFIXES, first) ? PREFIXES[first] : undefined;
  const look = LOOKS[kind];
  return {
    prefix: prefixes?.[kind] ?? '',
    labels: prefixes ? others.map(acquireTypeLabel).join(', ') : '',
    ground: look.ground,
    prefixColor: look.prefix,
    labelColor: first === 'zarn' ? look.prefix : 'white',
  } as const;
}
