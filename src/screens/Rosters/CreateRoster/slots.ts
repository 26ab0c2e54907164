import type { RosterCard, UltimateTeamRole, UltimateTeamRoster } from '@/data/records';
import { FLEX, isFlexRole } from '../roles';

export interface Slot {
  role: UltimateTeamRole;
  /** What fills it. */
  entry?: RosterCard;
}

/** A slot for each role, in the service's order, and at the end the one for any role. */
export function slotsOf(
  { cards }: Pick<UltimateTeamRoster, 'cards'>,
  roles: readonly UltimateTeamRole[],
): Slot[] {
  const real = roles.filter((role) => !isFlexRole(role));
  const flex: UltimateTeamRole = { id: 0, categoryId: real[0]?.categoryId ?? 1, name: FLEX, images: [] };
  return [
    ...real.map((role) => ({
      role,
      entry: cards.findLast(({ isFlex, roleId }) => !isFlex && roleId === role.id),
    })),
    { role: flex, entry: cards.find(({ isFlex }) => isFlex) },
  ];
}
