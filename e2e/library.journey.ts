import { journey } from './frame/journey';

export default journey(
  'A collector looks through the seasons and finds the other collectors',
  async (player) => {
    player.expectsError(/Failed to load resource/);
    await player.opensSignedIn();
    await player.taps('Library');
    await player.sees('Redeemable');
    await player.shows('library');

    // Both attempts of the app to read the season fail.
    await player.service.fault({ path: 'collections/*', kind: 'drop', times: 2 });
    await player.taps(/Season 2022/);
    await player.shows('seasons');
    await player.taps('Season 2021');
    await player.taps('TRY AGAIN');

    await player.taps(/^Physical/);
    await player.sees('Boxed Set');
    await player.shows('physical collections');
    await player.taps(/^RANK/);
    await player.sees(/^10$/);
    await player.shows('leaderboard');
    await player.service.fault({ path: 'leaderboards/categories/1', kind: 'drop', times: 1 });
    await player.swipes([195, 640], [195, 160]);
    await player.taps('TRY AGAIN');
    await player.sees(/^30$/);
    await player.taps('Close');

    await player.taps('Shop Physical');
    await player.page.frameLocator('iframe').getByText('Boxed Set 2021').waitFor();
    // The app paints the shop's ground.
    const shop = player.page.frames().find((frame) => frame.url().endsWith('/shop'));
    await shop?.waitForFunction(() => getComputedStyle(document.body).backgroundColor === 'rgb(8, 9, 13)');
    await player.shows('shop');
    await player.taps('Close');
    await player.taps('Back');

    await player.taps(/Season 2021/);
    await player.taps('Zaruvavi Vaveziv');
    await player.sees('Zaruvavi Vaveziv');
    await player.taps(/^Core/);
    await player.sees('Mastery Roles');
    await player.shows('core collections');
  },
);
