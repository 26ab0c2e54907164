import { journey } from './helpers/journey';
import { screenshotPages } from './helpers/screenshotPages';

export default journey('The developer page with items in every state shows every image', async (user) => {
  await user.opensApp('/?screen=item-states');
  await user.sees(/^Cards/);
  // Resize only now: a page that is wide from the start shows the app in a phone frame.
  await user.page.setViewportSize({ width: 1670, height: 3600 });
  await screenshotPages(user, { name: 'item-states', delay: 500 });
  await user.sees(/^Stickers, 320/);
});
