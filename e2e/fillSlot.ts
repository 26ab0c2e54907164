import type { OwnUser, UltimateTeamRoster } from '@service/records';
import type { LocalService } from './helpers/LocalService';
import type { User } from './helpers/User';

/** Returns the list's rows from top to bottom: in the page, they may be in any order. */
async function findPlayerRows({ page }: User) {
  const rows = await page.getByRole('button').filter({ hasText: 'OVR RANGE', visible: true }).all();
  const withTop = rows.map(async (row) => ({ row, top: (await row.boundingBox())?.y ?? 0 }));
  return (await Promise.all(withTop)).sort((one, other) => one.top - other.top).map(({ row }) => row);
}

/**
 * Puts a card into a slot of the roster editor. By default, its player is the first in the list; with `salary`, the one
 * with the highest or lowest salary.
 */
export async function fillSlot(user: User, slot: RegExp, salary?: 'best' | 'worst') {
  const { page } = user;
  await user.taps(slot);
  // The demo user has the most cards from this season.
  await user.taps('2022 Season');
  await user.sees('OVR RANGE');
  if (salary) {
    await user.taps('Salary');
    if (salary === 'worst') {
      await (await findPlayerRows(user))[0]?.hover();
      await page.mouse.wheel(0, 10_000);
    }
    await page.waitForTimeout(500);
  }
  await (await findPlayerRows(user)).at(salary === 'worst' ? -1 : 0)?.tap();
  await user.sees('MAP AFFILIATION');
  // The first design is the most common one, so the user most likely has an available copy.
  await user.tapsElement(page.getByRole('button', { name: /^\w+, [\w ]+(, x\d+\+?)?$/ }).first());
  await user.taps(/^\w+, [\w ]+, [A-Z]\d+$/);
  await user.taps('ADD TO ROSTER');
  await user.sees('BONUSES');
}

export async function fetchRoster(service: LocalService, rosterName: string): Promise<UltimateTeamRoster> {
  const { id } = await service.get<OwnUser>('user/info');
  const path = `ultimate-team/rosters?categoryId=1&userId=${id}`;
  const { rosters } = await service.get<{ rosters: UltimateTeamRoster[] }>(path);
  const [roster, more] = rosters.filter(({ name }) => name === rosterName);
  if (!roster || more)
    throw new Error(`Expected one roster "${rosterName}" among: ${rosters.map(({ name }) => name)}`);
  return roster;
}
