import { TWO_FACTOR } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey(
  'A collector comes back, mistypes, and signs in with the second factor',
  async (player) => {
    await player.opens();
    await player.finds('SIGN IN TO MY ACCOUNT').waitFor();
    await player.shows('welcome');
    await player.taps('SIGN IN TO MY ACCOUNT');
    const [policy] = await Promise.all([
      player.page.context().waitForEvent('page'),
      player.taps('Privacy Policy'),
    ]);
    await policy.waitForURL(/\/privacy-policy$/);
    await policy.close();
    // The browser reports every refusal of the service.
    player.expectsError(/status of 400/);
    await player.types('Email Address', TWO_FACTOR.email);
    await player.types('Password', 'guessed1');
    await player.taps('CONTINUE');
    await player.sees('Wrong email or password.');
    await player.shows('wrong password');

    await player.types('Password', TWO_FACTOR.password);
    await player.page.keyboard.press('Enter');
    await player.sees('Enter Two-Factor Code');
    await player.types('Enter Two-Factor Code', '000000');
    await player.taps('LOGIN');
    await player.sees(/code is (wrong|not valid)/i);
    await player.shows('wrong code');

    const [shown] = await player.service.list<{ code: string }>('authenticator');
    await player.types('Enter Two-Factor Code', shown?.code ?? '');
    await player.page.keyboard.press('Enter');
    await player.finds('Home', 'tab').waitFor();
  },
);
