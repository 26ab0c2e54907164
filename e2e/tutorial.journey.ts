import { hastensEntrances, hastensFilms } from './frame/hurry';
import { journey } from './frame/journey';
import { swipeAway } from './frame/swipeAway';

export default journey('A newcomer with an Apple account collects nine streamers', async (player) => {
  const page = player.page.locator('iframe').last();
  await hastensFilms(player);
  await hastensEntrances(player);
  await player.opens();
  await player.taps(/Apple/);
  await player.taps('Streamers');
  await player.comesToRest(page);
  await page.contentFrame().getByRole('button', { name: 'I am human' }).tap();
  await player.types('Username', 'moonwatcher');
  await player.taps('CONTINUE');

  await player.sees('Welcome, moonwatcher');
  await player.shows('welcome');
  await player.taps('OPEN PACK');
  await player.taps('Swipe to view cards');
  await player.shows('first card', { atOnce: true });
  await swipeAway(player, ['MossyKnight', 'TeaAtFive', 'OtterChaos', 'quietstorm']);

  await player.sees('YOUR GOAL');
  await player.shows('goal');
  await player.taps('OPEN ANOTHER PACK');
  await player.shows('another pack');
  await player.taps('OPEN PACK');
  await player.taps('Swipe to view cards');
  await swipeAway(player, ['velvetcrit', 'FikaFriday', 'grandmadunk', 'quietstorm']);

  await player.shows('spare card');
  await player.taps('VIEW TRADE');
  await player.shows('trade');
  await player.taps('moonpilot');
  await player.shows('question');
  await player.taps('ACCEPT');
  await player.shows('accepted', { atOnce: true });
  await player.sees('89% COMPLETE');
  await player.shows('progress');
  await player.taps('VIEW MARKET');
  await player.shows('market');
  await player.taps(/FREE/);
  await player.taps('CONFIRM');
  await player.sees('You earned:');
  await player.shows('success');
  await player.taps('NEXT');
  await player.finds('Home', 'tab').waitFor();
});
