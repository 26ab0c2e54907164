import { journey } from './frame/journey';
import { LINKS } from './links';

export default journey('A link starts the app at the place that it names', async (player) => {
  await player.opensSignedIn();
  for (const [link, text] of LINKS) {
    await player.opens(`/?link=${encodeURIComponent(link)}`);
    await player.sees(text);
  }

  // The same while the service doesn't answer: the link waits until the app can show anything.
  player.expectsError(/ERR_|Failed to fetch/);
  await player.service.fault({ path: 'categories', kind: 'drop' });
  await player.opens(`/?link=${encodeURIComponent('nuvra://user/rival')}`);
  await player.finds('TRY AGAIN').waitFor();
  await player.service.do('clear-faults');
  await player.taps('TRY AGAIN');
  await player.sees(/^rival/);
});
