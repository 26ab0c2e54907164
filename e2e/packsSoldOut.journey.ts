import { journey } from './helpers/journey';

const PACK = 'Season 2022 Pack';

export default journey(
  'Users learn that a pack has just sold out when they try to buy it',
  async (user) => {
    const { service } = user;
    user.expectsError(/status of 400/);
    await user.opensAppSignedIn();
    await user.taps('Packs');
    await user.taps(new RegExp(`${PACK}\\b`));
    await user.taps(/^Buy Now/);
    // The last packs sell while the confirmation is open.
    await user.finds('CONFIRM').waitFor();
    await service.do('change-pack', { pack: PACK, inventoryCount: 0 });
    await user.taps('CONFIRM');
    await user.sees('This pack is sold out.');
    await user.sees('Sold Out');
    await user.takesScreenshot('page');
    await user.taps('Close');
    await user
      .finds(new RegExp(`${PACK}\\b`))
      .getByText('SOLD OUT')
      .waitFor();
    await user.takesScreenshot('store');
  },
  { isLean: true },
);
