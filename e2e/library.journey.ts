import { journey } from './helpers/journey';

export default journey(
  'Users can browse collections by season, and see leaderboards and the shop',
  async (user) => {
    user.expectsError(/Failed to load resource/);
    await user.opensAppSignedIn();
    await user.taps('Library');
    await user.sees('Redeemable');
    await user.takesScreenshot('library');

    // The app retries once by itself, so two failures are needed.
    await user.service.injectFault({ path: 'collections/*', kind: 'drop', times: 2 });
    await user.taps(/Season 2022/);
    await user.takesScreenshot('seasons');
    await user.taps('Season 2021');
    await user.taps('TRY AGAIN');

    await user.taps(/^Physical/);
    await user.sees('Boxed Set');
    await user.takesScreenshot('physical collections');
    await user.taps(/^RANK/);
    await user.sees(/^10$/);
    await user.takesScreenshot('leaderboard');
    await user.service.injectFault({ path: 'leaderboards/categories/1', kind: 'drop', times: 1 });
    await user.swipes([195, 640], [195, 160]);
    await user.taps('TRY AGAIN');
    await user.sees(/^30$/);
    await user.taps('Close');

    await user.taps('Shop Physical');
    await user.page.frameLocator('iframe').getByText('Boxed Set 2021').waitFor();
    // The app replaces the background color of the shop's page with its own.
    const shop = user.page.frames().find((frame) => frame.url().endsWith('/shop'));
    await shop?.waitForFunction(() => getComputedStyle(document.body).backgroundColor === 'rgb(8, 9, 13)');
    await user.takesScreenshot('shop');
    await user.taps('Close');
    await user.taps('Back');

    await user.taps(/Season 2021/);
    await user.taps('Zaruvavi Vaveziv');
    await user.sees('Zaruvavi Vaveziv');
    await user.taps(/^Core/);
    await user.sees('Mastery Roles');
    await user.takesScreenshot('core collections');
  },
);
