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
    await player.types('Verification code', mail?.code ?? '');
    await player.types('New Password', 'sunset77');
    await player.types('Confirm Password', 'sunset7');
    await player.taps('RESET PASSWORD');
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
