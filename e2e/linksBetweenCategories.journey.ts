import { journey } from './helpers/journey';

const TABS = {
  csgo: ['Library', 'Play', 'Packs', 'Trading', 'Home'],
  streamers: ['Library', 'Packs', 'Trading', 'Home'],
};

export default journey('Users can follow links to a different category', async (user) => {
  await user.opensAppSignedIn();
  const followsLinkTo = async (category: keyof typeof TABS, atStart = false) => {
    const link = `nuvra://${category}/2021/spinner`;
    if (atStart) await user.opensApp(`/?link=${encodeURIComponent(link)}`);
    else await user.page.evaluate((url) => window.postMessage(url, window.location.origin), link);
    await user.sees(/^Prize Wheel$/);
    await user.goesBack();
    for (const tab of TABS[category]) await user.taps(tab);
    const count = await user.page.getByRole('tab').filter({ visible: true }).count();
    if (count !== TABS[category].length) throw new Error(`${category} has ${count} tabs`);
  };
  const switchesTo = async (category: string, title = category) => {
    await user.taps(/switch category$/);
    await user.taps(category);
    await user.finds(`${title}, switch category`).waitFor();
  };

  // Open a dialog, which the first link has to close.
  await user.taps('Packs');
  await user.taps(/Diamond Pack 2022/);
  await user.taps(/^Buy Now/);
  await user.sees('Confirm Purchase');
  await followsLinkTo('streamers');
  await followsLinkTo('csgo');
  await switchesTo('Tier One', 'Welcome');
  await followsLinkTo('streamers');
  await switchesTo('PUBG Mobile');
  await followsLinkTo('csgo');
  await followsLinkTo('streamers', true);
});
