import { sendEvent } from '@/core/analytics/sendEvent';
import type { UltimateTeamRoster } from '@/data/records';
import { openRosterEditor } from '@/routes/rosters';

export function editRoster(componentId: string, roster: UltimateTeamRoster): void {
  const { name, id, salary } = roster;
  sendEvent('Edit Roster', { name, id, salary });
  openRosterEditor(componentId, roster);
}
