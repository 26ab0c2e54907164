import { hastensEntrances, hastensFilms } from './frame/hurry';
import { journey } from './frame/journey';
import { swipeAway } from './frame/swipeAway';

export default journey('A newcomer with an Apple account wins a first match', async (player) => {
  const page = player.page.locator('iframe').last();
  await hastensFilms(player);
  await hastensEntrances(player);
  await player.opens();
  await player.taps(/Apple/);
  await player.taps('Loadout');
  await player.comesToRest(page);
  await page.contentFrame().getByRole('button', { name: 'I am human' }).tap();
  await player.types('Username', 'moonwatcher');
  await player.taps('CONTINUE');

  await player.sees('Welcome to Nuvra');
  await player.shows('welcome');
  await player.taps('OPEN PACK');
  await player.taps('Swipe to view cards');
  await player.shows('first card', { atOnce: true });
  await swipeAway(player, ['Glen', 'Ivko', 'Wrenn', 'Lyng', 'Mirou', 'Brixx']);
  await player.sees('Nice work!');
  await player.shows('summary');
  await player.taps('CONTINUE');

  await player.sees('Roster Creation');
  await player.shows('roles');
  await player.taps('CONTINUE');
  await player.sees('Boom!');
  await player.shows('roster');
  await player.taps('CONTINUE');

  await player.sees('moonwatcher');
  await player.shows('matchup');
  await player.taps('CONTINUE');
  await player.sees('INFERNO');
  await player.shows('match');
  await player.taps('CONTINUE');
  await player.sees('First Blood!');
  await player.shows('result');
  await player.taps('ENTER NUVRA');
  await player.finds('Home', 'tab').waitFor();
});
