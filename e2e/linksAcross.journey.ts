import { journey } from './frame/journey';

const TABS = {
  csgo: ['Library', 'Play', 'Packs', 'Trading', 'Home'],
  streamers: ['Library', 'Packs', 'Trading', 'Home'],
};

export default journey('A collector follows links from one category into another', async (player) => {
  await player.opensSignedIn();
  const leadsInto = async (category: keyof typeof TABS, atStart = false) => {
    const link = `nuvra://${category}/2021/spinner`;
    if (atStart) await player.opens(`/?link=${encodeURIComponent(link)}`);
    else await player.page.evaluate((url) => window.postMessage(url, window.location.origin), link);
    await player.sees(/^Prize Wheel$/);
    await player.acceptBackPress();
    for (const tab of TABS[category]) await player.taps(tab);
    const count = await player.page.getByRole('tab').filter({ visible: true }).count();
    if (count !== TABS[category].length) throw new Error(`${category} has ${count} tabs`);
  };
  const switchesTo = async (category: string, title = category) => {
    await player.taps(/switch category$/);
    await player.taps(category);
    await player.finds(`${title}, switch category`).waitFor();
  };

  // An open question makes way as well.
  await player.taps('Packs');
  await player.taps(/Diamond Pack 2022/);
  await player.taps(/^Buy Now/);
  await player.sees('Confirm Purchase');
  await leadsInto('streamers');
  await leadsInto('csgo');
  await switchesTo('Tier One', 'Welcome');
  await leadsInto('streamers');
  await switchesTo('PUBG Mobile');
  await leadsInto('csgo');
  await leadsInto('streamers', true);
});
