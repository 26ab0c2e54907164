/*
 * Takes one roster through renaming, levelling, its match history and deletion. The steps depend
 * on each other: the name given at the start later finds the roster in the service and labels its
 * delete button. Two responses are lost on the way, one to the rename and one to the upgrade, and
 * the journey expects both actions to succeed on screen regardless.
 */
import type { ListedGame } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { fetchRoster } from './fillSlot';
import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'Users can rename and delete a roster, level up its cards and see its matches',
  async (user) => {
    const { service, page } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    await user.taps('ROSTERS');
    await user.taps('Edit First Five');
    await user.taps('Rename');
    await user.types('Enter Roster Name', 'Old Guard');
    await service.injectFault({ path: 'ultimate-team/rosters/*', kind: 'lose', times: 1 });
    await user.taps('CONTINUE');
    await user.noLongerSees('Rename Roster');
    await user.sees('Old Guard');

    // Read the balance before the upgrade, since the price is checked as a difference.
    const before = await fetchInventory(service);
    await user.taps('LEVEL CARDS');
    await user.sees('ROSTER LEVEL 1');
    await user.sees(/^160$/);
    await user.takesScreenshot('levels');
    await service.injectFault({ path: 'cards/upgrade-level', kind: 'lose', times: 1 });
    await user.tapsElement(page.getByRole('button', { name: /^Level up/ }).first());
    await user.taps('UPGRADE');
    await user.sees('Upgrading');
    // The service's own balance shows what was really paid. If the lost response led to a second
    // charge, this would be 320 instead of 160.
    const paid = before.silvercoins - (await fetchInventory(service)).silvercoins;
    if (paid !== 160) throw new Error(`The level cost ${paid}`);
    await user.taps('Back');
    await user.sees('Upgrading');
    // Once the upgrade is complete, the roster editor must no longer show the card as upgrading.
    await user.waitsMinutes(1);
    await user.noLongerSees('Upgrading');
    await user.takesScreenshot('leveled up');

    await user.taps('MATCH HISTORY');
    await user.sees('CIRCUIT');
    await user.takesScreenshot('matches');
    const { id } = await fetchRoster(service, 'Old Guard');
    const path = `ultimate-team/pve/games?categoryId=1&rosterId=${id}&page=3`;
    const { games } = await service.get<{ games: [ListedGame] }>(path);
    // The first match of page 3 is recognised by its creation time, formatted as the app shows it.
    const match = page.getByText(formatDate(games[0].created, 'H:mma Do MMMM YYYY'));
    // Wheel events go to whatever is under the mouse, so it must be over the list before
    // scrolling.
    await page.mouse.move(195, 500);
    // Scroll down until the match history has loaded its third page.
    for (let scroll = 0; scroll < 30 && !(await match.isVisible()); scroll += 1) {
      await page.mouse.wheel(0, 800);
      await page.waitForTimeout(200);
    }
    // The loop also ends after 30 attempts, so this wait is what fails the journey if the match
    // never appeared.
    await match.waitFor();
    await user.taps('PVP');
    await user.sees('rival');
    await user.taps('Back');

    await user.taps('Back');
    await user.taps('Delete Old Guard');
    await user.taps('DELETE');
    await user.sees('Roster deleted');
    await user.noLongerSees('Old Guard');
  },
  { isLean: true },
);
