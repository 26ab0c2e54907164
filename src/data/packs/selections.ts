/*
 * Sorts loaded packs for display, without requests or shared state. `activePackGroups` splits the
 * templates still on sale, and `groupOwnedPacks` gathers owned packs by template name.
 */
import type { Pack, PackTemplate } from '../records';

/** The shop in the Packs tab only lists packs in `general`. `limited` contains others, such as rewards. */
export interface ActivePackGroups {
  general: PackTemplate[];
  limited: PackTemplate[];
}

/**
 * A pack without `purchaseEnd` stays on sale indefinitely.
 */
const isActive = ({ purchaseEnd, starter, limited, legacy }: PackTemplate) =>
  !starter && !limited && !legacy && !(purchaseEnd && Date.parse(purchaseEnd) < Date.now());

export function activePackGroups(templates: readonly PackTemplate[]): ActivePackGroups {
  const active = templates.filter(isActive);
  return {
    general: active.filter(({ packPrimary }) => packPrimary === 'general'),
    limited: active.filter(({ packPrimary }) => packPrimary !== 'general'),
  };
}

export interface OwnedPackGroup {
  key: string;
  name: string;
  packs: Pack[];
}

/**
 * Packs whose templates share a name share a group, and those without a template are left out.
 * Groups keep the order of their first pack: A, B, A gives A with two packs, then B with one.
 */
export function groupOwnedPacks(packs: readonly Pack[]): OwnedPackGroup[] {
  const groups = new Map<string, OwnedPackGroup>();
  for (const pack of packs) {
    if (!pack.packTemplate) continue;
    const { name } = pack.packTemplate;
    const group = groups.get(name) ?? { key: name, name, packs: [] };
    groups.set(name, group);
    group.packs.push(pack);
  }
  return [...groups.values()];
}
