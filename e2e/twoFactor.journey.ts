import { DEMO } from '@service/world/seedUsers';
import { journey } from './frame/journey';
import type { Player } from './frame/Player';

async function authenticatorCode(player: Player, state: string): Promise<string> {
  const codes = await player.service.list<{ username: string; state: string; code: string }>('authenticator');
  return codes.find((one) => one.username === DEMO.username && one.state === state)?.code ?? '';
}

async function opensSettings(player: Player) {
  await player.swipes([10, 400], [200, 410]);
  await player.taps('Configure 2FA');
}

export default journey(
  'A collector sets up a second factor, signs in with it, and switches it off again',
  async (player) => {
    await player.opensSignedIn();
    // The browser reports every refusal of the service, and every answer that doesn't come.
    player.expectsError(/status of 400|ERR_/);
    await opensSettings(player);
    await player.shows('off');
    await player.taps('ENABLE');
    await player.sees('THEN');
    await player.shows('setup');
    // After CONFIRM it is gone.
    const backup = await player.page.getByText(/^This is your Backup Code/).boundingBox();
    const { height = 0 } = player.page.viewportSize() ?? {};
    if (!backup || backup.y + backup.height > height) throw new Error('The backup code is out of sight');

    await player.types('Enter Two-Factor Code', '000000');
    await player.types('Your Password', DEMO.password);
    await player.taps('CONFIRM');
    await player.sees('This code is not valid.');
    await player.shows('wrong code');
    await player.types('Enter Two-Factor Code', await authenticatorCode(player, 'not confirmed yet'));
    // The answer is lost, but the account tells what has become of it.
    await player.service.fault({ path: 'auth/2fa/login', kind: 'lose', times: 1 });
    await player.taps('CONFIRM');
    await player.sees('Two-Factor Authentication Successfully Enabled!');
    await player.shows('on');
    await player.taps('Close');

    await player.taps('Sign Out');
    await player.taps('SIGN IN TO MY ACCOUNT');
    await player.types('Email Address', DEMO.email);
    await player.types('Password', DEMO.password);
    await player.taps('CONTINUE');
    await player.types('Enter Two-Factor Code', await authenticatorCode(player, 'in use'));
    await player.taps('LOGIN');
    await player.finds('Home', 'tab').waitFor();

    await opensSettings(player);
    await player.sees(/^To disable Two-Factor/);
    await player.types('Enter Two-Factor Code', '000000');
    await player.taps('DISABLE');
    await player.sees('This code is not valid.');
    await player.shows('still on');
    await player.types('Enter Two-Factor Code', await authenticatorCode(player, 'in use'));
    await player.service.fault({ path: 'auth/2fa/disable', kind: 'lose', times: 1 });
    await player.taps('DISABLE');
    await player.sees('2FA Authentication Disabled');
    await player.shows('off again', { atOnce: true });
    await player.sees('Configure 2FA');
  },
);
