/*
 * Sends an analytics event, then opens the rosters.
 */
import { sendEvent } from '@/core/analytics/sendEvent';
import { openRosters } from '@/routes/rosters';

export function manageRosters(): void {
  sendEvent('Manage Rosters');
  openRosters();
}
