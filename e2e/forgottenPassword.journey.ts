import { RIVAL } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey(
  'A collector forgot the password and chooses a new one, on a bad connection',
  async (player) => {
    await player.opens();
    await player.taps('SIGN IN TO MY ACCOUNT');
    await player.types('Email Address', RIVAL.email);
    await player.taps('Forgot Password?');
    await player.finds('REQUEST PASSWORD RESET').waitFor();
    await player.shows('forgotten');

    player.expectsError(/ERR_INTERNET_DISCONNECTED|Failed to load resource/);
    await player.page.context().setOffline(true);
    await player.taps('REQUEST PASSWORD RESET');
    await player.sees(/No connection/);
    await player.shows('no connection');
    await player.page.context().setOffline(false);
    await player.taps('REQUEST PASSWORD RESET');

    await player.sees('Reset Password');
    const [mail] = await player.service.list<{ code: string }>('mails');
    // The code's field waits for it, and Enter leads from field to field.
    for (const text of [mail?.code ?? '', 'sunset77', 'sunset7']) {
      await player.page.keyboard.type(text);
      await player.page.keyboard.press('Enter');
    }
    await player.sees('Your passwords do not match.');
    await player.shows('new password');
    await player.types('Confirm Password', 'sunset77');
    await player.taps('RESET PASSWORD');
    await player.sees('Password Reset Successful');
    await player.shows('done');

    await player.sees('Login to your Account');
    await player.types('Password', 'sunset77');
    await player.taps('CONTINUE');
    await player.finds('Home', 'tab').waitFor();
  },
);
