/*
 * Starts at the splash screen, signs in and visits each of the five tabs, then opens and leaves
 * the menu. Finally the app is opened again without signing in, so the tabs can only appear if the
 * session was kept.
 */
import { journey } from './helpers/journey';

export default journey('Users can sign in, open every tab and stay signed in', async (user) => {
  await user.opensApp();
  await user.sees('Powered by');
  // Take this screenshot without delay, because the splash screen soon gives way to the welcome
  // screen.
  await user.takesScreenshot('splash', { immediately: true });
  await user.sees('SIGN IN TO MY ACCOUNT');
  await user.takesScreenshot('welcome');

  await user.taps('SIGN IN TO MY ACCOUNT');
  await user.types('Email Address', 'demo@nuvra.test');
  await user.types('Password', 'collector');
  await user.takesScreenshot('sign in');
  await user.taps('CONTINUE');

  for (const tab of ['Home', 'Library', 'Play', 'Packs', 'Trading']) {
    await user.taps(tab);
    await user.takesScreenshot(tab);
  }

  await user.taps('Home');
  await user.taps('Menu');
  await user.sees('@collector');
  await user.takesScreenshot('menu');
  await user.goesBack();
  await user.noLongerSees('@collector');

  await user.opensApp();
  await user.finds('Library', 'tab').waitFor();
});
