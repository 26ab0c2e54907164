import type { RosterCard, UltimateTeamRole, UltimateTeamRoster } from '@/data/records';
import { FLEX, isFlexRole } from '../roles';

export interface Slot {
  role: UltimateTeamRole;
  /** Absent if the slot is empty. */
  entry?: RosterCard;
}

/** Returns a slot for each role, in the service's order, followed by the flexible slot. */
export function slotsOf(
  { cards }: Pick<UltimateTeamRoster, 'cards'>,
  roles: readonly UltimateTeamRole[],
): Slot[] {
  const fixedRoles = roles.filter((role) => !isFlexRole(role));
  const flex: UltimateTeamRole = {
    id: 0,
    categoryId: fixedRoles[0]?.categoryId ?? 1,
    name: FLEX,
    images: [],
  };
  return [
    ...fixedRoles.map((role) => ({
      role,
      entry: cards.findLast(({ isFlex, roleId }) => !isFlex && roleId === role.id),
    })),
    { role: flex, entry: cards.find(({ isFlex }) => isFlex) },
  ];
}
