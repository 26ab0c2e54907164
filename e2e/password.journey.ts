import { DEMO } from '@service/world/seedUsers';
import { journey } from './frame/journey';

export default journey(
  'A collector changes the password on a bad connection and signs in with it',
  async (player) => {
    await player.opensSignedIn();
    await player.swipes([10, 400], [200, 410]);
    await player.taps('Change Password');
    // The browser reports every refusal of the service, and every answer that doesn't come.
    player.expectsError(/status of 400|ERR_/);
    await player.types('Old Password', 'guessed1');
    await player.types(/^New Password/, 'sunset77');
    await player.types('Confirm New Password', 'sunset7');
    await player.taps('CHANGE PASSWORD');
    await player.sees('Your passwords do not match.');
    await player.types('Confirm New Password', 'sunset77');
    await player.taps('CHANGE PASSWORD');
    await player.sees('Your old password isn’t right.');
    await player.shows('wrong password');

    // The service has changed it, but the app can't know.
    await player.types('Old Password', DEMO.password);
    await player.service.fault({ path: 'user/password', kind: 'lose', times: 2 });
    await player.taps('CHANGE PASSWORD');
    await player.sees('Connection lost.');
    await player.shows('no answer', { atOnce: true });
    await player.taps('CHANGE PASSWORD');
    await player.sees('Changed password successfully!');
    await player.shows('changed', { atOnce: true });

    await player.taps('Sign Out');
    await player.taps('SIGN IN TO MY ACCOUNT');
    await player.types('Email Address', DEMO.email);
    await player.types('Password', 'sunset77');
    await player.taps('CONTINUE');
    await player.finds('Home', 'tab').waitFor();
  },
);
