import { journey } from './frame/journey';

const GROUND = '#0c0d13';

export default journey('A dark app is dark before its code has come', async (player) => {
  player.expectsError(/ERR_FAILED/);
  await player.page.route('**/*.js', (route) => route.abort());
  await player.opens();
  await player.page.waitForLoadState();
  const colour = (await player.looks()).colourAt(195, 420);
  if (colour !== GROUND) throw new Error(`The page begins in ${colour}`);
});
