import { journey } from './frame/journey';
import { leafThrough } from './frame/leafThrough';

export default journey('A developer looks at the backs of all cards', async (player) => {
  await player.opens('/?screen=card-backs');
  await player.sees('PlayerCardBack2022');
  // All panes side by side. A page that began so wide would show the app in a phone's frame.
  await player.page.setViewportSize({ width: 1940, height: 4000 });
  await leafThrough(player, { name: 'card-backs', settling: 1000 });
  await player.sees('StreamerCardBack');
});
