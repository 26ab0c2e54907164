import { journey } from './helpers/journey';
import { screenshotPages } from './helpers/screenshotPages';

export default journey('The developer page with the backs of all cards shows every image', async (user) => {
  await user.opensApp('/?screen=card-backs');
  await user.sees('PlayerCardBack2022');
  // Wide enough for all columns. Resize only now: a page that is wide from the start shows the app in a phone frame.
  await user.page.setViewportSize({ width: 1940, height: 4000 });
  await screenshotPages(user, { name: 'card-backs', delay: 1000 });
  await user.sees('StreamerCardBack');
});
