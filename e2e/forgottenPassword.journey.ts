import { RIVAL } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey(
  'Users who forgot their password can set a new one, even after losing the connection',
  async (user) => {
    await user.opensApp();
    await user.taps('SIGN IN TO MY ACCOUNT');
    await user.types('Email Address', RIVAL.email);
    await user.taps('Forgot Password?');
    await user.finds('REQUEST PASSWORD RESET').waitFor();
    await user.takesScreenshot('forgot password');

    user.expectsError(/ERR_INTERNET_DISCONNECTED|Failed to load resource/);
    await user.page.context().setOffline(true);
    await user.taps('REQUEST PASSWORD RESET');
    await user.sees(/No connection/);
    await user.takesScreenshot('no connection');
    await user.page.context().setOffline(false);
    await user.taps('REQUEST PASSWORD RESET');

    await user.sees('Reset Password');
    const [mail] = await user.service.list<{ code: string }>('mails');
    // The code field is already focused.
    for (const text of [mail?.code ?? '', 'sunset77', 'sunset7']) {
      await user.page.keyboard.type(text);
      await user.page.keyboard.press('Enter');
    }
    await user.sees('Your passwords do not match.');
    await user.takesScreenshot('new password');
    await user.types('Confirm Password', 'sunset77');
    await user.taps('RESET PASSWORD');
    await user.sees('Password Reset Successful');
    await user.takesScreenshot('done');

    await user.sees('Login to your Account');
    await user.types('Password', 'sunset77');
    await user.taps('CONTINUE');
    await user.finds('Home', 'tab').waitFor();
  },
);
