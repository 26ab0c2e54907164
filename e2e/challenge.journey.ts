import { openGame, pickRosterAndBans } from './challenges';
import { journey } from './helpers/journey';

export default journey(
  'Users can challenge another user, watch the match and check the leaderboard',
  async (user) => {
    const { service } = user;
    await service.do('replay-fault', { kind: 'ends early' });
    await user.opensAppSignedIn();
    await openGame(user, 'pvp');
    await user.takesScreenshot('game home');
    await user.taps('SEARCH USERS');
    await user.types('Who are you looking for?', 'rival');
    await user.taps('rival');
    await user.taps(/Night Shift/);
    await user.takesScreenshot('enemy roster');
    await user.taps('SELECT ROSTER');
    await pickRosterAndBans(user, 'Quarry', 'Relay');
    await user.takesScreenshot('confirmation');
    await user.taps('SEND');
    await user.sees('Challenge sent!');

    await service.do('next-winner', { winner: 'first side' });
    await service.do('rival-answers-challenge', { user: 'collector', answer: 'accept' });
    await user.taps(/^CHALLENGES/);
    await user.sees('a few seconds ago');
    await user.takesScreenshot('challenges');
    await user.tapsElement(user.page.getByRole('button', { name: 'WATCH' }).first());
    await user.sees('Battle Matchup');
    await user.taps('CONTINUE');
    await user.taps('SKIP ANIMATION');
    await user.page.getByRole('heading', { name: 'Victory' }).waitFor();
    await user.taps('DONE');
    await user.taps('CLOSED');
    await user.finds('REPLAY BATTLE').waitFor();
    await user.takesScreenshot('closed');
    await user.taps('Close');

    await user.taps(/GAMES/);
    await user.sees('WEEKLY');
    await user.takesScreenshot('leaderboard');
  },
  { isLean: true },
);
