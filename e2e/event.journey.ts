import { journey } from './frame/journey';

export default journey(
  'An event on the Home tab leads to its pack',
  async (player) => {
    await player.opensSignedIn();
    await player.sees('NOW LIVE');
    await player.shows('events');
    await player.taps(/^Weekend Pack/);
    await player.sees('Harbour Open Weekend Pack');
    await player.shows('pack');
    await player.taps('Close');
    await player.sees('Content Calendar');
  },
  { isLean: true },
);
