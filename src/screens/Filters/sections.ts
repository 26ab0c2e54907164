import type { SelectListSection } from '@/components/ui/SectionedSelectList';

const byName =
  <Item>(nameOf: (item: Item) => string) =>
  (one: Item, other: Item) => {
    const [name, otherName] = [nameOf(one).toUpperCase(), nameOf(other).toUpperCase()];
    return name < otherName ? -1 : Number(name > otherName);
  };

/** Sections in the order of their first entries, each sorted by name. */
function sectionsOf<Item>(
  items: readonly Item[],
  titleOf: (item: Item) => string,
  nameOf: (item: Item) => string,
): SelectListSection<Item>[] {
  const sections = new Map<string, Item[]>();
  for (const item of items) {
    const title = titleOf(item).toUpperCase();
    sections.set(title, [...(sections.get(title) ?? []), item]);
  }
  return [...sections].map(([title, data]) => ({ title, data: data.sort(byName(nameOf)) }));
}

/** By the first character; those that begin with a digit come first. */
export function byFirstLetter<Item>(items: readonly Item[], nameOf: (item: Item) => string) {
  const place = (title: string) => (/^\d/.test(title) ? Number(title) : 10);
  return sectionsOf(items, (item) => nameOf(item).slice(0, 1), nameOf).sort(
    (one, other) => place(one.title) - place(other.title),
  );
}

const FIRST_TIERS = ['COMMON', 'TIER 1', 'TIER 2', 'TIER 3'];

/** The common ones, the numbered tiers, and then the others by name. */
export function byTier<Item extends { tier: string; name: string }>(items: readonly Item[]) {
  const place = (title: string) => {
    const known = FIRST_TIERS.findIndex((tier) => title.startsWith(tier));
    return known < 0 ? title : String(known);
  };
  return sectionsOf(
    items,
    ({ tier }) => tier,
    ({ name }) => name,
  ).sort(byName(({ title }) => place(title)));
}
