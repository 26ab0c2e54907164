import { journey } from './frame/journey';

export default journey('Somebody signs out, and the next one signs in on the same phone', async (player) => {
  await player.opensSignedIn();
  await player.service.do('live-event', { user: 'collector', type: 'fullscreen-alert' });
  await player.sees('CLOSE ME');
  await player.shows('news');
  await player.taps('CLOSE ME');

  await player.taps(/menu/i);
  await player.taps('Sign Out');
  await player.taps('SIGN IN TO MY ACCOUNT');
  await player.types('Email Address', 'rival@nuvra.test');
  await player.types('Password', 'collector');
  await player.taps('CONTINUE');
  await player.finds('Home', 'tab').waitFor();
  await player.sees('rival');
});
