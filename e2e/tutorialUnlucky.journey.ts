import { hastensEntrances } from './frame/hurry';
import { journey } from './frame/journey';
import { swipeAway } from './frame/swipeAway';

export default journey('The other tutorial leads on without settings and films', async (player) => {
  const { page, service } = player;
  player.expectsError(/ERR_|Failed to fetch/);
  await hastensEntrances(player);
  await player.opensSignedIn();
  await service.fault({ path: 'settings/android', kind: 'slow', seconds: 60 });
  await page.route(/\.mp4/, (film) => film.abort());
  await player.opensScreen('nuvra.auth.onboarding.tierOne.TierOneOpenPack', {}, 'bare');

  await player.taps('OPEN PACK');
  await player.taps('Swipe to view cards');
  await swipeAway(player, ['doctorloot', 'kiravolt', 'bigsalmon', 'hexandy', 'minibossmo']);
  await player.taps('OPEN ANOTHER PACK');
  await player.taps('OPEN PACK');
  await player.taps('Swipe to view cards');
  await swipeAway(player, ['sundayraid', 'papaquest', 'jellybyte', 'novapike', 'sundayraid']);
  await player.taps('VIEW TRADE');
  await player.taps('moonpilot');
  await player.taps('ACCEPT');
  await player.taps('VIEW MARKET');
  await player.taps(/FREE/);
  await player.taps('CONFIRM');
  await service.do('clear-faults');
  await player.taps('NEXT');
  await player.finds('Home', 'tab').waitFor();
});
