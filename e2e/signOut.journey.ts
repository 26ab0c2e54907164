/*
 * Closes a news alert, signs out and signs in as someone else without restarting the app. Seeing
 * the second user's name at the end shows that the app has switched accounts.
 */
import { journey } from './helpers/journey';

export default journey('Users can sign out, and another user can sign in on the same phone', async (user) => {
  await user.opensAppSignedIn();
  // The alert is sent to one user's open app, so that user must be signed in by now.
  await user.service.do('live-event', { user: 'collector', type: 'fullscreen-alert' });
  await user.sees('CLOSE ME');
  await user.takesScreenshot('news');
  await user.taps('CLOSE ME');

  await user.taps(/menu/i);
  await user.taps('Sign Out');
  await user.taps('SIGN IN TO MY ACCOUNT');
  await user.types('Email Address', 'rival@nuvra.test');
  await user.types('Password', 'collector');
  await user.taps('CONTINUE');
  await user.finds('Home', 'tab').waitFor();
  await user.sees('rival');
});
