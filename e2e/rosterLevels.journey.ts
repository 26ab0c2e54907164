import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'A collector renames a roster, levels a player up and looks at old matches',
  async (player) => {
    const { service, page } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    await player.taps('ROSTERS');
    await player.taps('Edit First Five');
    await player.taps('Rename');
    await player.types('Enter Roster Name', 'Old Guard');
    await service.fault({ path: 'ultimate-team/rosters/*', kind: 'lose', times: 1 });
    await player.taps('CONTINUE');
    await player.seesNoMore('Rename Roster');
    await player.sees('Old Guard');

    const before = await wealthOf(service);
    await player.taps('LEVEL CARDS');
    await player.sees('ROSTER LEVEL 1');
    await player.sees(/^160$/);
    await player.shows('levels');
    await service.fault({ path: 'cards/upgrade-level', kind: 'lose', times: 1 });
    await player.touches(page.getByRole('button', { name: /^Level up/ }).first());
    await player.taps('UPGRADE');
    await player.sees('Upgrading');
    const paid = before.silvercoins - (await wealthOf(service)).silvercoins;
    if (paid !== 160) throw new Error(`The level cost ${paid}`);
    await player.taps('Back');
    await player.sees('Upgrading');
    // The editor hears of the end, too.
    await player.waitsMinutes(1);
    await player.seesNoMore('Upgrading');
    await player.shows('levelled');

    await player.taps('MATCH HISTORY');
    await player.sees('CIRCUIT');
    await player.shows('matches');
    // Far enough for several pages.
    await page.mouse.move(195, 500);
    const oldest = page.getByText('7th December');
    for (let turn = 0; turn < 30 && !(await oldest.first().isVisible()); turn += 1) {
      await page.mouse.wheel(0, 800);
      await page.waitForTimeout(200);
    }
    await player.taps('PVP');
    await player.sees('rival');
    await player.taps('Back');

    await player.taps('Back');
    await player.taps('Delete Old Guard');
    await player.taps('DELETE');
    await player.sees('Roster deleted');
    await player.seesNoMore('Old Guard');
  },
  { isLean: true },
);
