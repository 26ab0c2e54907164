import { DEMO } from '@service/world/seedUsers';
import { journey } from './helpers/journey';
import type { User } from './helpers/User';

async function fetchCode(user: User, state: string): Promise<string> {
  const codes = await user.service.list<{ username: string; state: string; code: string }>('authenticator');
  return codes.find((one) => one.username === DEMO.username && one.state === state)?.code ?? '';
}

async function openSettings(user: User) {
  await user.swipes([10, 400], [200, 410]);
  await user.taps('Configure 2FA');
}

export default journey(
  'Users can turn on two-factor authentication, sign in with it and turn it off',
  async (user) => {
    await user.opensAppSignedIn();
    // The browser logs an error for every refused request and every lost response.
    user.expectsError(/status of 400|ERR_/);
    await openSettings(user);
    await user.takesScreenshot('off');
    await user.taps('ENABLE');
    await user.sees('THEN');
    await user.takesScreenshot('setup');
    // The backup code is shown only here, so it must be visible without scrolling.
    const backup = await user.page.getByText(/^This is your Backup Code/).boundingBox();
    const { height = 0 } = user.page.viewportSize() ?? {};
    if (!backup || backup.y + backup.height > height) throw new Error('The backup code is out of sight');

    await user.types('Enter Two-Factor Code', '000000');
    await user.types('Your Password', DEMO.password);
    await user.taps('CONFIRM');
    await user.sees('This code is not valid.');
    await user.takesScreenshot('wrong code');
    await user.types('Enter Two-Factor Code', await fetchCode(user, 'not confirmed yet'));
    // The response is lost, but the app sees from the account that two-factor authentication is on.
    await user.service.injectFault({ path: 'auth/2fa/login', kind: 'lose', times: 1 });
    await user.taps('CONFIRM');
    await user.sees('Two-Factor Authentication Successfully Enabled!');
    await user.takesScreenshot('on');
    await user.taps('Close');

    await user.taps('Sign Out');
    await user.taps('SIGN IN TO MY ACCOUNT');
    await user.types('Email Address', DEMO.email);
    await user.types('Password', DEMO.password);
    await user.taps('CONTINUE');
    await user.types('Enter Two-Factor Code', await fetchCode(user, 'in use'));
    await user.taps('LOGIN');
    await user.finds('Home', 'tab').waitFor();

    await openSettings(user);
    await user.sees(/^To disable Two-Factor/);
    await user.types('Enter Two-Factor Code', '000000');
    await user.taps('DISABLE');
    await user.sees('This code is not valid.');
    await user.takesScreenshot('still on');
    await user.types('Enter Two-Factor Code', await fetchCode(user, 'in use'));
    await user.service.injectFault({ path: 'auth/2fa/disable', kind: 'lose', times: 1 });
    await user.taps('DISABLE');
    await user.sees('2FA Authentication Disabled');
    await user.takesScreenshot('off again', { immediately: true });
    await user.sees('Configure 2FA');
  },
);
