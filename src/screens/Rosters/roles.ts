import type { UltimateTeamRole } from '@/data/records';

/** Name of the slot that takes a player of any role. */
export const FLEX = 'Flex';

export const isFlexRole = ({ name }: Pick<UltimateTeamRole, 'name'>) => name === FLEX;
