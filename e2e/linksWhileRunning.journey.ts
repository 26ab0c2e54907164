import { journey } from './helpers/journey';
import { LINKS } from './links';

export default journey('Users can follow one link after another while the app is open', async (user) => {
  await user.opensAppSignedIn();
  const follow = (link: string) =>
    user.page.evaluate((url) => window.postMessage(url, window.location.origin), link);

  // Open the menu, which the first link has to close.
  await user.taps('Menu');
  await user.sees('@collector');
  for (const [link, text] of LINKS) {
    await follow(link);
    await user.sees(text);
  }
  await follow('nuvra://csgo/2022/collections/1');
  await user.noLongerSees('Already Owned');
  await user.finds('Library', 'tab').waitFor({ state: 'hidden' });

  await follow('nuvra://user/rival');
  await user.sees(/^rival/);
  // An unknown link only closes the open screens.
  await follow('nuvra://csgo/2022/market/coin/1');
  await user.noLongerSees(/^rival/);

  // If a linked circuit doesn't load, only the screen with all circuits opens.
  user.expectsError(/ERR_|Failed to fetch/);
  await user.service.injectFault({ path: 'ultimate-team/circuits/1', kind: 'drop' });
  await follow('nuvra://csgo/2022/game/pve/circuit/1');
  await user.sees(/^Zarn$/);
});
