import { banMaps, fetchMatchIds } from './banMaps';
import { journey } from './helpers/journey';

export default journey(
  'A match is played only once and can be watched, even if its response is lost',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    const [before] = await fetchMatchIds(user);
    await banMaps(user);
    await service.injectFault({ path: 'POST ultimate-team/pve/games', kind: 'lose', times: 1 });
    await user.taps('LOCK IN BANS');
    await user.sees('Battle Matchup');
    const after = await fetchMatchIds(user);
    if (after.indexOf(before ?? 0) !== 1)
      throw new Error(`${after.indexOf(before ?? 0)} matches were played`);

    // The match has been played, so going back must skip the screen for banning maps.
    await user.goesBack();
    await user.finds('DONE').waitFor();
    await user.takesScreenshot('result');
    await user.goesBack();
    await user.sees('PVE Battles');
  },
  { isLean: true },
);
