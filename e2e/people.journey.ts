import { journey } from './frame/journey';

export default journey('A collector reads the alerts and finds another user', async (player) => {
  await player.opensSignedIn();
  await player.swipes([10, 400], [200, 410]);
  await player.sees('@collector');
  await player.shows('menu');

  player.expectsError(/ERR_|Failed to fetch/);
  await player.service.fault({ path: 'alerts', kind: 'drop' });
  await player.taps('Alerts');
  await player.finds('TRY AGAIN').waitFor();
  await player.service.do('clear-faults');
  await player.taps('TRY AGAIN');
  await player.sees('GIFT RECEIVED');
  await player.shows('alerts');
  // At the end of the list the next page comes, at the second try.
  await player.service.fault({ path: 'alerts', kind: 'drop', times: 1 });
  await player.page.mouse.move(195, 400);
  await player.page.mouse.wheel(0, 5000);
  await player.taps('TRY AGAIN');
  await player.seesNoMore('We couldn’t load this.');
  await player.shows('more alerts');
  await player.taps('Close');

  // The second player makes an offer while the app is open.
  await player.service.do('rival-offers-trade', { user: 'collector' });
  await player.taps('Alerts');
  await player.sees('TRADE OFFER IN');
  await player.taps('Close');

  const chooser = player.page.waitForEvent('filechooser');
  await player.taps('Change Avatar');
  await (await chooser).setFiles('assets/icon.png');
  await player.sees('Successfully changed avatar.');
  await player.shows('new avatar');

  await player.swipes([300, 400], [100, 410]);
  await player.seesNoMore('@collector');
  await player.taps('User Search');
  await player.types('Who are you looking for?', 'careful');
  await player.sees('Search Results');
  await player.shows('search');
  await player.taps('carefulcat');
  await player.sees(/profile|carefulcat/i);
  await player.shows('profile');
});
