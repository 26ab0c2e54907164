import { opensGame, picksRosterAndBans } from './challenging';
import { journey } from './frame/journey';

export default journey(
  'A collector challenges another one, watches the match and sees where they stand',
  async (player) => {
    const { service } = player;
    await service.do('replay-fault', { kind: 'ends early' });
    await player.opensSignedIn();
    await opensGame(player, 'pvp');
    await player.shows('hub');
    await player.taps('SEARCH USERS');
    await player.types('Who are you looking for?', 'rival');
    await player.taps('rival');
    await player.taps(/Night Shift/);
    await player.shows('enemy roster');
    await player.taps('SELECT ROSTER');
    await picksRosterAndBans(player, 'Quarry', 'Relay');
    await player.shows('question');
    await player.taps('SEND');
    await player.sees('Challenge sent!');

    await service.do('next-winner', { winner: 'first side' });
    await service.do('rival-answers-challenge', { user: 'collector', answer: 'accept' });
    await player.taps(/^CHALLENGES/);
    await player.sees('a few seconds ago');
    await player.shows('challenges');
    await player.touches(player.page.getByRole('button', { name: 'WATCH' }).first());
    await player.sees('Battle Matchup');
    await player.taps('CONTINUE');
    await player.taps('SKIP ANIMATION');
    await player.page.getByRole('heading', { name: 'Victory' }).waitFor();
    await player.taps('DONE');
    await player.taps('CLOSED');
    await player.finds('REPLAY BATTLE').waitFor();
    await player.shows('closed');
    await player.taps('Close');

    await player.taps(/GAMES/);
    await player.sees('WEEKLY');
    await player.shows('board');
  },
  { isLean: true },
);
