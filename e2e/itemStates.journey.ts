import { journey } from './frame/journey';
import { leafThrough } from './frame/leafThrough';

export default journey('A developer looks at an item in every state', async (player) => {
  await player.opens('/?screen=item-states');
  await player.sees(/^Cards/);
  // A page that began so wide would show the app in a phone's frame.
  await player.page.setViewportSize({ width: 1670, height: 3600 });
  await leafThrough(player, { name: 'item-states', settling: 500 });
  await player.sees(/^Stickers, 320/);
});
