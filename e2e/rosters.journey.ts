import { fillSlot, rosterNamed } from './fillSlot';
import { journey } from './frame/journey';

const ROLES = [/^Rifler/, /^Sniper/, /^Support/, /^Entry/, /^Flex/];

export default journey(
  'A collector creates a roster and fills it, role by role',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    await player.taps('ROSTERS');
    await player.sees('First Five');
    await player.shows('my rosters');
    await player.taps('CREATE NEW ROSTER');
    await player.types('Enter Roster Name', 'Dream Team');
    await service.fault({ path: 'ultimate-team/rosters', kind: 'lose', times: 1 });
    await player.taps('CONTINUE');
    await player.sees('BONUSES');
    await player.shows('empty');
    const { id } = await rosterNamed(service, 'Dream Team');

    await service.fault({ path: `ultimate-team/rosters/${id}/cards`, kind: 'lose', times: 1 });
    for (const role of ROLES) await fillSlot(player, role);
    await player.shows('full');
    const { cards } = await rosterNamed(service, 'Dream Team');
    if (cards.length !== ROLES.length) throw new Error(`${cards.length} cards`);
  },
  { isLean: true },
);
