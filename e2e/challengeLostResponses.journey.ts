import type { Challenge } from '@service/records';
import { openGame, pickRosterAndBans } from './challenges';
import { journey } from './helpers/journey';

export default journey(
  'A challenge is sent only once and a match is shown, even if their responses are lost',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    const countSent = async () => {
      const path =
        'ultimate-team/pvp/challenges?categoryId=1&challengeType=private&status=open&sent=true&includeExpired=false&page=1';
      return (await service.get<{ challenges: Challenge[] }>(path)).challenges.length;
    };
    await user.opensAppSignedIn();
    const before = await countSent();

    await openGame(user, 'challenges');
    await user.taps('SEND CHALLENGE');
    await user.types('Who are you looking for?', 'rival');
    await user.taps('rival');
    await user.taps(/Night Shift/);
    await user.taps('SELECT ROSTER');
    await pickRosterAndBans(user, 'Quarry', 'Relay');
    await user.finds('SEND').waitFor();
    // Lose responses only once the challenge is sent: before that, the app must be able to load the earlier challenges.
    await user.page.route(
      /pvp\/challenges\??$/,
      async (route) => {
        await service.injectFault({ path: 'ultimate-team/pvp/challenges', kind: 'lose' });
        await route.continue();
      },
      { times: 1 },
    );
    await user.taps('SEND');
    await user.sees(/It may still go through/);
    await user.takesScreenshot('outcome unknown');
    await service.do('clear-faults');
    await user.taps('SEND');
    await user.sees('Challenge sent!');
    const challenges = (await countSent()) - before;
    if (challenges !== 1) throw new Error(`${challenges} challenges were sent`);

    await user.tapsElement(user.page.getByRole('button', { name: 'ACCEPT' }).first());
    await user.taps('Cable Car');
    await user.taps('Relay');
    await service.injectFault({ path: 'ultimate-team/pvp/challenges/*', kind: 'lose', times: 1 });
    await user.taps('LOCK IN BANS');
    await user.sees('Battle Matchup');
    await user.goesBack();
    await user.finds('SEND CHALLENGE').waitFor();
  },
  { isLean: true },
);
