/*
 * Signs in with an account that needs a second factor, making a mistake at both steps: first a
 * wrong password, then a wrong code. Each mistake must show its message and leave the form usable
 * for another attempt. On the way, the privacy policy is opened from the sign-in screen.
 */
import { TWO_FACTOR } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey(
  'Users can sign in with two-factor authentication, even after a typo',
  async (user) => {
    await user.opensApp();
    await user.finds('SIGN IN TO MY ACCOUNT').waitFor();
    await user.takesScreenshot('welcome');
    await user.taps('SIGN IN TO MY ACCOUNT');
    // Start waiting for the new page before tapping the link, or its event could come too early to
    // be noticed.
    const [policy] = await Promise.all([
      user.page.context().waitForEvent('page'),
      user.taps('Privacy Policy'),
    ]);
    await policy.waitForURL(/\/privacy-policy$/);
    await policy.close();
    // When a sign-in is refused, the browser logs an error. That must not fail the test.
    user.expectsError(/status of 400/);
    await user.types('Email Address', TWO_FACTOR.email);
    await user.types('Password', 'guessed1');
    await user.taps('CONTINUE');
    await user.sees('Wrong email or password.');
    await user.takesScreenshot('wrong password');

    // The email address is still in its field, so only the password is typed again.
    await user.types('Password', TWO_FACTOR.password);
    await user.page.keyboard.press('Enter');
    await user.sees('Enter Two-Factor Code');
    await user.types('Enter Two-Factor Code', '000000');
    await user.taps('LOGIN');
    await user.sees(/code is (wrong|not valid)/i);
    await user.takesScreenshot('wrong code');

    // The valid code comes from the service, which stands in for the user's authenticator app.
    const [entry] = await user.service.list<{ code: string }>('authenticator');
    await user.types('Enter Two-Factor Code', entry?.code ?? '');
    await user.page.keyboard.press('Enter');
    await user.finds('Home', 'tab').waitFor();
  },
);
