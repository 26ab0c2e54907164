import { banMaps } from './banMaps';
import { journey } from './helpers/journey';

export default journey(
  'Users can play a match against the team of the week',
  async (user) => {
    const { service } = user;
    await service.do('next-winner', { winner: 'first side' });
    await service.do('replay-fault', { kind: 'ends early' });
    await user.opensAppSignedIn();
    await banMaps(user);
    await user.takesScreenshot('bans');
    await user.taps('LOCK IN BANS');
    await user.sees('Battle Matchup');
    await user.takesScreenshot('matchup');
    await user.continuesToMatch();
    await user.taps('SKIP ANIMATION');
    await user.taps('Pause');
    await user.takesScreenshot('paused');
    await user.taps('4x');
    await user.page.getByRole('heading', { name: 'Victory' }).waitFor();
    await user.page.getByLabel('Fallen').filter({ visible: true }).nth(4).waitFor();
    await user.takesScreenshot('result');
    await user.taps('DONE');
    await user.sees('PVE Battles');
  },
  { isLean: true },
);
