import { journey } from './helpers/journey';
import { LINKS } from './links';

export default journey('Links open the right screen when the app starts', async (user) => {
  await user.opensAppSignedIn();
  for (const [link, text] of LINKS) {
    await user.opensApp(`/?link=${encodeURIComponent(link)}`);
    await user.sees(text);
  }

  // If the service doesn't respond at the start, the link must still open once the user has tried again.
  user.expectsError(/ERR_|Failed to fetch/);
  await user.service.injectFault({ path: 'categories', kind: 'drop' });
  await user.opensApp(`/?link=${encodeURIComponent('nuvra://user/rival')}`);
  await user.finds('TRY AGAIN').waitFor();
  await user.service.do('clear-faults');
  await user.taps('TRY AGAIN');
  await user.sees(/^rival/);
});
