import { journey } from './frame/journey';

const PACK = 'Season 2022 Pack';

export default journey(
  'A pack that has sold out meanwhile says so after the refusal',
  async (player) => {
    const { service } = player;
    player.expectsError(/status of 400/);
    await player.opensSignedIn();
    await player.taps('Packs');
    await player.taps(new RegExp(`${PACK}\\b`));
    await player.taps(/^Buy Now/);
    // The price has been read, and the last packs go while the collector thinks about it.
    await player.finds('CONFIRM').waitFor();
    await service.do('change-pack', { pack: PACK, inventoryCount: 0 });
    await player.taps('CONFIRM');
    await player.sees('This pack is sold out.');
    await player.sees('Sold Out');
    await player.shows('page');
    await player.taps('Close');
    await player
      .finds(new RegExp(`${PACK}\\b`))
      .getByText('SOLD OUT')
      .waitFor();
    await player.shows('store');
  },
  { isLean: true },
);
