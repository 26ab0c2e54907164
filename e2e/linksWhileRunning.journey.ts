import { journey } from './frame/journey';
import { LINKS } from './links';

export default journey('A collector follows one link after the other', async (player) => {
  await player.opensSignedIn();
  const follow = (link: string) =>
    player.page.evaluate((url) => window.postMessage(url, window.location.origin), link);

  // The open menu makes way.
  await player.taps('Menu');
  await player.sees('@collector');
  for (const [link, text] of LINKS) {
    await follow(link);
    await player.sees(text);
  }
  await follow('nuvra://csgo/2022/collections/1');
  await player.seesNoMore('Already Owned');
  await player.finds('Library', 'tab').waitFor({ state: 'hidden' });

  // A link to nowhere only closes what is open.
  await follow('nuvra://user/rival');
  await player.sees(/^rival/);
  await follow('nuvra://csgo/2022/market/coin/1');
  await player.seesNoMore(/^rival/);

  // Without an answer the battles stay, and the circuit can be chosen there.
  player.expectsError(/ERR_|Failed to fetch/);
  await player.service.fault({ path: 'ultimate-team/circuits/1', kind: 'drop' });
  await follow('nuvra://csgo/2022/game/pve/circuit/1');
  await player.sees(/^Zarn$/);
});
