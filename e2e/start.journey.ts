import { journey } from './frame/journey';

export default journey('A collector signs in, looks around and comes back', async (player) => {
  await player.opens();
  await player.sees('Powered by');
  await player.shows('splash', { atOnce: true });
  await player.sees('SIGN IN TO MY ACCOUNT');
  await player.shows('welcome');

  await player.taps('SIGN IN TO MY ACCOUNT');
  await player.types('Email Address', 'demo@nuvra.test');
  await player.types('Password', 'collector');
  await player.shows('sign in');
  await player.taps('CONTINUE');

  for (const tab of ['Home', 'Library', 'Play', 'Packs', 'Trading']) {
    await player.taps(tab);
    await player.shows(tab);
  }

  await player.taps('Home');
  await player.taps('Menu');
  await player.sees('@collector');
  await player.shows('drawer');
  await player.acceptBackPress();
  await player.seesNoMore('@collector');

  // The session outlives the app.
  await player.opens();
  await player.finds('Library', 'tab').waitFor();
});
