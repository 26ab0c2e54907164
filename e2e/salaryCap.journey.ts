import { fillSlot, rosterNamed } from './fillSlot';
import { journey } from './frame/journey';

export default journey(
  'A collector goes over the salary cap and comes back under it',
  async (player) => {
    const expectOverCap = async (isOver: boolean) => {
      const { salary, salaryOverLimit } = await rosterNamed(player.service, 'First Five');
      if (salaryOverLimit !== isOver) throw new Error(`$${salary}`);
    };
    await player.opensSignedIn();
    await player.taps('ROSTERS');
    await player.taps('Edit First Five');
    await expectOverCap(false);

    await fillSlot(player, /^Rifler/, 'best');
    await player.sees(/^\+\$\d/);
    await player.shows('over the cap');
    await expectOverCap(true);

    await fillSlot(player, /^Rifler/, 'worst');
    await player.sees(/^-\$\d/);
    await player.shows('under the cap');
    await expectOverCap(false);
  },
  { isLean: true },
);
