import { journey } from './helpers/journey';

export default journey(
  'Users can see the result of a match whose replay doesn’t load',
  async (user) => {
    await user.service.do('replay-fault', { kind: 'never loads' });
    await user.opensAppSignedIn();
    await user.taps('ROSTERS');
    await user.taps('Edit First Five');
    await user.taps('MATCH HISTORY');
    await user.taps(/TOTW/);
    // Installs the fake clock. Timers that started earlier would ignore the minute that is skipped below.
    await user.waitsMinutes(0);
    await user.taps('CONTINUE');
    await user.taps('SKIP ANIMATION');
    await user.sees('SKIP TO SUMMARY');
    await user.takesScreenshot('loading', { immediately: true });
    await user.waitsMinutes(1);
    await user.finds('DONE').waitFor();
    await user.takesScreenshot('result');
    await user.taps('DONE');
    await user.finds(/TOTW/).waitFor();
  },
  { isLean: true },
);
