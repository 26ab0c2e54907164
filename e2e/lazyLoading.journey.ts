import type { Route } from 'playwright-core';
import { journey } from './helpers/journey';

export default journey(
  'Users can switch tabs while one is loading, and retry if its code doesn’t load',
  async (user) => {
    await user.opensAppSignedIn();
    // Repeated taps on the balance must open a screen, but not press its Close button. So tap where that button will
    // appear.
    await user.tapsRepeatedlyOffCenter(/add funds$/, [25, 0], 250, 1000);
    await user.sees('Add Balance');
    await user.page.waitForTimeout(1300);
    await user.tapsRepeatedly('Close', 250, 1000);
    await user.noLongerSees('Add Balance');
    await user.page.waitForTimeout(500);
    await user.noLongerSees('Add Balance');

    await user.sees('CONTENT CALENDAR');
    const blocked: Route[] = [];
    await user.page.route('**/*.js', (route) => void blocked.push(route));
    await user.taps('Packs');
    await user.noLongerSees('CONTENT CALENDAR');
    await user.page.getByRole('progressbar', { name: 'Loading' }).filter({ visible: true }).waitFor();
    await user.taps('Home');
    await user.sees('CONTENT CALENDAR');

    user.expectsError(/ERR_FAILED/);
    for (const route of blocked) await route.abort();
    await user.page.unroute('**/*.js');
    await user.taps('Packs');
    await user.taps('TRY AGAIN');
    await user.sees('SHOP');

    await user.page.route('**/*.js', (route) => route.abort());
    await user.taps(/Diamond Pack 2022/);
    await user.sees('We couldn’t load this.');
    await user.takesScreenshot('code not loaded');
    await user.taps('GO BACK');
    await user.sees('SHOP');
  },
);
