import { journey } from './frame/journey';
import { wealthOf } from './frame/wealth';

export default journey(
  'A quest is completed while the app is open, and its reward collected',
  async (player) => {
    await player.opensSignedIn();
    await player.sees('Content Calendar');
    await player.service.do('complete-quest', { user: 'collector', quest: 'Good company' });
    await player.sees('COLLECT REWARD');
    await player.sees('Good company');
    await player.shows('reward');

    const before = await wealthOf(player.service);
    await player.taps('COLLECT REWARD');
    await player.sees('Congratulations, you have received your reward.');
    const { deruduvi } = await wealthOf(player.service);
    if (deruduvi !== before.deruduvi + 15) throw new Error('The reward was not paid');
    await player.seesNoMore('Good company');

    // The others wait on the Home tab, one after the other.
    await player.taps('CLAIM First purchase');
    await player.taps('COLLECT REWARD');
    await player.seesNoMore('First purchase');
    await player.finds('CLAIM Workbench').waitFor();
    await player.shows('next quest');
  },
  { isLean: true },
);
