import { journey } from './helpers/journey';

const BACKGROUND = '#0c0d13';

export default journey('The page is dark from the start, before the app’s code has loaded', async (user) => {
  user.expectsError(/ERR_FAILED/);
  await user.page.route('**/*.js', (route) => route.abort());
  await user.opensApp();
  await user.page.waitForLoadState();
  const color = (await user.readsPixels()).colorAt(195, 420);
  if (color !== BACKGROUND) throw new Error(`The background is ${color}`);
});
