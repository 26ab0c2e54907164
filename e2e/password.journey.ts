import { DEMO } from '@service/world/seedUsers';
import { journey } from './helpers/journey';

export default journey(
  'Users can change their password and sign in with it, even if a response is lost',
  async (user) => {
    await user.opensAppSignedIn();
    await user.swipes([10, 400], [200, 410]);
    await user.taps('Change Password');
    // The browser logs every error response and every lost one.
    user.expectsError(/status of 400|ERR_/);
    await user.types('Old Password', 'guessed1');
    await user.types(/^New Password/, 'sunset77');
    await user.types('Confirm New Password', 'sunset7');
    await user.taps('CHANGE PASSWORD');
    await user.sees('Your passwords do not match.');
    await user.types('Confirm New Password', 'sunset77');
    await user.taps('CHANGE PASSWORD');
    await user.sees('Your old password isn’t right.');
    await user.takesScreenshot('wrong password');

    // The password is changed, but the response is lost. Trying again must succeed.
    await user.types('Old Password', DEMO.password);
    await user.service.injectFault({ path: 'user/password', kind: 'lose', times: 2 });
    await user.taps('CHANGE PASSWORD');
    await user.sees('Connection lost.');
    await user.takesScreenshot('lost response', { immediately: true });
    await user.taps('CHANGE PASSWORD');
    await user.sees('Changed password successfully!');
    await user.takesScreenshot('changed', { immediately: true });

    await user.taps('Sign Out');
    await user.taps('SIGN IN TO MY ACCOUNT');
    await user.types('Email Address', DEMO.email);
    await user.types('Password', 'sunset77');
    await user.taps('CONTINUE');
    await user.finds('Home', 'tab').waitFor();
  },
);
