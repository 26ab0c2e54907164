import { opensGame, picksRosterAndBans } from './challenging';
import { journey } from './frame/journey';

export default journey(
  'A collector joins an open battle, and offers one',
  async (player) => {
    await player.opensSignedIn();
    await opensGame(player, 'open-battles');
    await player.finds('JOIN BATTLE').waitFor();
    await player.shows('open battles');
    await player.touches(player.page.getByRole('button', { name: 'JOIN BATTLE' }).first());
    await player.shows('own roster');
    await picksRosterAndBans(player, 'Monastery', 'Switchyard');
    await player.sees('Battle Matchup');
    await player.shows('matchup');
    // What lies beneath is spent.
    await player.acceptBackPress();
    await player.sees('Waiting for an opponent');

    await player.taps('MY BATTLES');
    await player.finds('WITHDRAW').waitFor();
    await player.taps('CREATE NEW BATTLE');
    await picksRosterAndBans(player, 'Quarry', 'Relay');
    await player.types('Message', 'Who dares?');
    await player.shows('question');
    await player.taps('CONTINUE');
    await player.sees('Who dares?');
    await player.shows('my battles');
    await player.touches(player.page.getByRole('button', { name: 'WITHDRAW' }).first());
    await player.sees('Your open PVP battle has been withdrawn.');
  },
  { isLean: true },
);
