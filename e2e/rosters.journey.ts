/*
 * Creates a roster and puts a card into each of its five roles. A response is lost both when the
 * roster is created and when cards are added, so the final count from the service shows whether
 * the roster still ended up complete.
 */
import { fetchRoster, fillSlot } from './fillSlot';
import { journey } from './helpers/journey';

const ROLES = [/^Rifler/, /^Sniper/, /^Support/, /^Entry/, /^Flex/];

export default journey(
  'Users can create a roster and fill every role',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    await user.taps('ROSTERS');
    await user.sees('First Five');
    await user.takesScreenshot('my rosters');
    await user.taps('CREATE NEW ROSTER');
    await user.types('Enter Roster Name', 'Dream Team');
    await service.injectFault({ path: 'ultimate-team/rosters', kind: 'lose', times: 1 });
    await user.taps('CONTINUE');
    await user.sees('BONUSES');
    await user.takesScreenshot('empty');
    // The service assigns the id, and the path of the next fault needs it, so the roster must
    // exist first.
    const { id } = await fetchRoster(service, 'Dream Team');

    await service.injectFault({ path: `ultimate-team/rosters/${id}/cards`, kind: 'lose', times: 1 });
    // Fill the roles one after another, because they all share the same screen.
    for (const role of ROLES) await fillSlot(user, role);
    await user.takesScreenshot('complete');
    const { cards } = await fetchRoster(service, 'Dream Team');
    // Five roles must give exactly five cards, neither one missing nor one added twice.
    if (cards.length !== ROLES.length) throw new Error(`${cards.length} cards`);
  },
  { isLean: true },
);
