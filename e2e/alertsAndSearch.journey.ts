import { journey } from './helpers/journey';

export default journey(
  'Users can read their alerts, change their avatar and find other users',
  async (user) => {
    await user.opensAppSignedIn();
    await user.swipes([10, 400], [200, 410]);
    await user.sees('@collector');
    await user.takesScreenshot('menu');

    user.expectsError(/ERR_|Failed to fetch/);
    await user.service.injectFault({ path: 'alerts', kind: 'drop' });
    await user.taps('Alerts');
    await user.finds('TRY AGAIN').waitFor();
    await user.service.do('clear-faults');
    await user.taps('TRY AGAIN');
    await user.sees('GIFT RECEIVED');
    await user.takesScreenshot('alerts');
    // Scrolling to the end loads the next page. The first attempt fails.
    await user.service.injectFault({ path: 'alerts', kind: 'drop', times: 1 });
    await user.page.mouse.move(195, 400);
    await user.page.mouse.wheel(0, 5000);
    await user.taps('TRY AGAIN');
    await user.noLongerSees('We couldn’t load this.');
    await user.takesScreenshot('more alerts');
    await user.taps('Close');

    await user.service.do('rival-offers-trade', { user: 'collector' });
    await user.taps('Alerts');
    await user.sees('TRADE OFFER IN');
    await user.taps('Close');

    const fileChooser = user.page.waitForEvent('filechooser');
    await user.taps('Change Avatar');
    await (await fileChooser).setFiles('assets/icon.png');
    await user.sees('Successfully changed avatar.');
    await user.takesScreenshot('new avatar');

    await user.swipes([300, 400], [100, 410]);
    await user.noLongerSees('@collector');
    await user.taps('User Search');
    await user.types('Who are you looking for?', 'careful');
    await user.sees('Search Results');
    await user.takesScreenshot('search');
    await user.taps('carefulcat');
    await user.sees(/profile|carefulcat/i);
    await user.takesScreenshot('profile');
  },
);
