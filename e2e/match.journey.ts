import { banMaps } from './banMaps';
import { journey } from './frame/journey';

export default journey(
  'Five cards fight the team of the week, from the bans to the result',
  async (player) => {
    const { service } = player;
    await service.do('next-winner', { winner: 'first side' });
    await service.do('replay-fault', { kind: 'ends early' });
    await player.opensSignedIn();
    await banMaps(player);
    await player.shows('bans');
    await player.taps('LOCK IN BANS');
    await player.sees('Battle Matchup');
    await player.shows('matchup');
    await player.entersMatch();
    await player.taps('SKIP ANIMATION');
    await player.taps('Pause');
    await player.shows('held');
    await player.taps('4x');
    await player.page.getByRole('heading', { name: 'Victory' }).waitFor();
    await player.page.getByLabel('Fallen').filter({ visible: true }).nth(4).waitFor();
    await player.shows('result');
    await player.taps('DONE');
    await player.sees('PVE Battles');
  },
  { isLean: true },
);
