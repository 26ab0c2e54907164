import { journey } from './helpers/journey';

export default journey(
  'Users can open a pack from an event on the Home tab',
  async (user) => {
    await user.opensAppSignedIn();
    await user.sees('NOW LIVE');
    await user.takesScreenshot('events');
    await user.taps(/^Weekend Pack/);
    await user.sees('Harbour Open Weekend Pack');
    await user.takesScreenshot('pack');
    await user.taps('Close');
    await user.sees('Content Calendar');
  },
  { isLean: true },
);
