import { journey } from './frame/journey';

export default journey('A developer looks through the kit', async (player) => {
  await player.opens('/?screen=kit');
  await player.sees('PillButton');
  // As tall as the whole page.
  await player.page.setViewportSize({ width: 390, height: 5200 });
  await player.shows('kit');

  await player.taps('A NOTICE');
  await player.taps('SUCCESS');
  await player.page.setViewportSize({ width: 390, height: 844 });
  await player.shows('notices');
});
