import type { Challenge } from '@service/records';
import { opensGame, picksRosterAndBans } from './challenging';
import { journey } from './frame/journey';

export default journey(
  'Lost answers neither send a challenge twice nor hide a match',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    const sent = async () => {
      const path =
        'ultimate-team/pvp/challenges?categoryId=1&challengeType=private&status=open&sent=true&includeExpired=false&page=1';
      return (await service.reads<{ challenges: Challenge[] }>(path)).challenges.length;
    };
    await player.opensSignedIn();
    const before = await sent();

    await opensGame(player, 'challenges');
    await player.taps('SEND CHALLENGE');
    await player.types('Who are you looking for?', 'rival');
    await player.taps('rival');
    await player.taps(/Night Shift/);
    await player.taps('SELECT ROSTER');
    await picksRosterAndBans(player, 'Quarry', 'Relay');
    await player.finds('SEND').waitFor();
    // What there was before is still told.
    await player.page.route(
      /pvp\/challenges\??$/,
      async (order) => {
        await service.fault({ path: 'ultimate-team/pvp/challenges', kind: 'lose' });
        await order.continue();
      },
      { times: 1 },
    );
    await player.taps('SEND');
    await player.sees(/It may still go through/);
    await player.shows('not known');
    await service.do('clear-faults');
    await player.taps('SEND');
    await player.sees('Challenge sent!');
    const challenges = (await sent()) - before;
    if (challenges !== 1) throw new Error(`${challenges} challenges were sent`);

    await player.touches(player.page.getByRole('button', { name: 'ACCEPT' }).first());
    await player.taps('Cable Car');
    await player.taps('Relay');
    await service.fault({ path: 'ultimate-team/pvp/challenges/*', kind: 'lose', times: 1 });
    await player.taps('LOCK IN BANS');
    await player.sees('Battle Matchup');
    await player.acceptBackPress();
    await player.finds('SEND CHALLENGE').waitFor();
  },
  { isLean: true },
);
