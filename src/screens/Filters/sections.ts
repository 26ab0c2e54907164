/*
 * Turns flat lists into titled sections for the select lists. Both exported functions build their
 * sections with `sectionsOf` and then put the sections in an order of their own.
 */
import type { SelectListSection } from '@/components/ui/SectionedSelectList';

/**
 * Compares without regard to case: "alpha" follows "Ace" because "ALPHA" is greater than "ACE".
 */
const byName =
  <Item>(nameOf: (item: Item) => string) =>
  (one: Item, other: Item) => {
    const [name, otherName] = [nameOf(one).toUpperCase(), nameOf(other).toUpperCase()];
    return name < otherName ? -1 : Number(name > otherName);
  };

/** Groups items into sections, in the order of their first items. Within a section, items are sorted by name. */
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
  // Sorting in place is harmless to the caller, because these arrays were built above.
  return [...sections].map(([title, data]) => ({ title, data: data.sort(byName(nameOf)) }));
}

/** Digits come first. */
export function groupByFirstLetter<Item>(items: readonly Item[], nameOf: (item: Item) => string) {
  // "0" to "9" rank as 0 to 9 and other titles as 10. The sort is stable, so titles of equal rank
  // keep the order of the list.
  const rank = (title: string) => (/^\d/.test(title) ? Number(title) : 10);
  return sectionsOf(items, (item) => nameOf(item).slice(0, 1), nameOf).sort(
    (one, other) => rank(one.title) - rank(other.title),
  );
}

const FIRST_TIERS = ['COMMON', 'TIER 1', 'TIER 2', 'TIER 3'];

export function groupByTier<Item extends { tier: string; name: string }>(items: readonly Item[]) {
  // Titles are already in upper case here, as the prefixes require. "TIER 2 EPIC" gets the key
  // "2", while "LEGENDARY" keeps its title; digits sort before letters, so the listed tiers lead.
  const sortKey = (title: string) => {
    const index = FIRST_TIERS.findIndex((tier) => title.startsWith(tier));
    return index < 0 ? title : String(index);
  };
  return sectionsOf(
    items,
    ({ tier }) => tier,
    ({ name }) => name,
  ).sort(byName(({ title }) => sortKey(title)));
}
