import { openGame, pickRosterAndBans } from './challenges';
import { journey } from './helpers/journey';

export default journey(
  'Users can join an open battle and create one',
  async (user) => {
    await user.opensAppSignedIn();
    await openGame(user, 'open-battles');
    await user.finds('JOIN BATTLE').waitFor();
    await user.takesScreenshot('open battles');
    await user.tapsElement(user.page.getByRole('button', { name: 'JOIN BATTLE' }).first());
    await user.takesScreenshot('choose roster');
    await pickRosterAndBans(user, 'Monastery', 'Switchyard');
    await user.sees('Battle Matchup');
    await user.takesScreenshot('matchup');
    // The match has been played, so going back must skip the screen for banning maps.
    await user.goesBack();
    await user.sees('Waiting for an opponent');

    await user.taps('MY BATTLES');
    await user.finds('WITHDRAW').waitFor();
    await user.taps('CREATE NEW BATTLE');
    await pickRosterAndBans(user, 'Quarry', 'Relay');
    await user.types('Message', 'Who dares?');
    await user.takesScreenshot('confirmation');
    await user.taps('CONTINUE');
    await user.sees('Who dares?');
    await user.takesScreenshot('my battles');
    await user.tapsElement(user.page.getByRole('button', { name: 'WITHDRAW' }).first());
    await user.sees('Your open PVP battle has been withdrawn.');
  },
  { isLean: true },
);
