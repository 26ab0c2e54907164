import { journey } from './frame/journey';

export default journey(
  'A craft that was still on its way when the app was closed shows on both phones of the collector',
  async (player) => {
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const tablet = await player.another();
    await tablet.opensSignedIn();
    await tablet.taps('Crafting');
    await tablet.sees('Uncommon Player');

    await player.taps('Crafting');
    await player.taps(/^Uncommon Player/);
    await player.taps('START');
    await player.taps('AUTOFILL');
    await player.sees('5/5');
    await player.taps(/^BEGIN CRAFT/);
    await player.service.fault({ path: 'crafting/plans/1', kind: 'slow', seconds: 8, times: 1 });
    await player.taps('CRAFT NOW');
    await player.page.waitForTimeout(1000);
    await player.opens();
    await player.taps('Crafting');
    await player.sees('Uncommon Player');
    await player.shows('not yet there');

    await player.sees('Your Crafts');
    await tablet.sees('Your Crafts');
    await player.shows('there');
  },
  { isLean: true },
);
