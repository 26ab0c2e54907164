import { banMaps, matchIds } from './banMaps';
import { journey } from './frame/journey';

export default journey(
  'A match whose answer got lost is found, and not played twice',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const [before] = await matchIds(player);
    await banMaps(player);
    await service.fault({ path: 'POST ultimate-team/pve/games', kind: 'lose', times: 1 });
    await player.taps('LOCK IN BANS');
    await player.sees('Battle Matchup');
    const after = await matchIds(player);
    if (after.indexOf(before ?? 0) !== 1) throw new Error(`${after.indexOf(before ?? 0)} matches`);

    // Behind it lie spent bans.
    await player.acceptBackPress();
    await player.finds('DONE').waitFor();
    await player.shows('result');
    await player.acceptBackPress();
    await player.sees('PVE Battles');
  },
  { isLean: true },
);
