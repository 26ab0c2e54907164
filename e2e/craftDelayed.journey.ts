import { journey } from './helpers/journey';

export default journey(
  'If the app is closed while a craft is being sent, the craft still appears, on all of the user’s phones',
  async (user) => {
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    const tablet = await user.addsPhone();
    await tablet.opensAppSignedIn();
    await tablet.taps('Crafting');
    await tablet.sees('Uncommon Player');

    await user.taps('Crafting');
    await user.taps(/^Uncommon Player/);
    await user.taps('START');
    await user.taps('AUTOFILL');
    await user.sees('5/5');
    await user.taps(/^BEGIN CRAFT/);
    await user.service.injectFault({ path: 'crafting/plans/1', kind: 'slow', seconds: 8, times: 1 });
    await user.taps('CRAFT NOW');
    await user.page.waitForTimeout(1000);
    await user.opensApp();
    await user.taps('Crafting');
    await user.sees('Uncommon Player');
    await user.takesScreenshot('not there yet');

    await user.sees('Your Crafts');
    await tablet.sees('Your Crafts');
    await user.takesScreenshot('there');
  },
  { isLean: true },
);
