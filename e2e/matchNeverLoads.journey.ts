import { journey } from './frame/journey';

export default journey(
  'A match whose replay never comes still has its result',
  async (player) => {
    await player.service.do('replay-fault', { kind: 'never loads' });
    await player.opensSignedIn();
    await player.taps('ROSTERS');
    await player.taps('Edit First Five');
    await player.taps('MATCH HISTORY');
    await player.taps(/TOTW/);
    // Only what is awaited from here on comes sooner.
    await player.waitsMinutes(0);
    await player.taps('CONTINUE');
    await player.taps('SKIP ANIMATION');
    await player.sees('SKIP TO SUMMARY');
    await player.shows('loading', { atOnce: true });
    await player.waitsMinutes(1);
    await player.finds('DONE').waitFor();
    await player.shows('result');
    await player.taps('DONE');
    await player.finds(/TOTW/).waitFor();
  },
  { isLean: true },
);
