import type { OwnUser, UltimateTeamRoster } from '@service/records';
import type { LocalService } from './frame/LocalService';
import type { Player } from './frame/Player';

/** A list's rows lie in the page in any order. */
async function playersFromTheTop({ page }: Player) {
  const rows = await page.getByRole('button').filter({ hasText: 'OVR RANGE', visible: true }).all();
  const placed = rows.map(async (row) => ({ row, top: (await row.boundingBox())?.y ?? 0 }));
  return (await Promise.all(placed)).sort((one, other) => one.top - other.top).map(({ row }) => row);
}

/** From the editor to a player's card and back: the first listed, or one by salary. */
export async function fillSlot(player: Player, slot: RegExp, paid?: 'best' | 'worst') {
  const { page } = player;
  await player.taps(slot);
  // Of this season the demonstration user has most cards.
  await player.taps('2022 Season');
  await player.sees('OVR RANGE');
  if (paid) {
    await player.taps('Salary');
    if (paid === 'worst') {
      await (await playersFromTheTop(player))[0]?.hover();
      await page.mouse.wheel(0, 10_000);
    }
    await page.waitForTimeout(500);
  }
  await (await playersFromTheTop(player)).at(paid === 'worst' ? -1 : 0)?.tap();
  await player.sees('MAP AFFILIATION');
  // The commonest design, of which a copy is free.
  await player.touches(page.getByRole('button', { name: /^\w+, [\w ]+(, x\d+\+?)?$/ }).first());
  await player.taps(/^\w+, [\w ]+, [A-Z]\d+$/);
  await player.taps('ADD TO ROSTER');
  await player.sees('BONUSES');
}

/** The one roster of this name, as the service has it. */
export async function rosterNamed(service: LocalService, wanted: string): Promise<UltimateTeamRoster> {
  const { id } = await service.reads<OwnUser>('user/info');
  const path = `ultimate-team/rosters?categoryId=1&userId=${id}`;
  const { rosters } = await service.reads<{ rosters: UltimateTeamRoster[] }>(path);
  const [roster, more] = rosters.filter(({ name }) => name === wanted);
  if (!roster || more) throw new Error(`${rosters.map(({ name }) => name)}`);
  return roster;
}
