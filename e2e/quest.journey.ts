import { journey } from './frame/journey';

export default journey(
  'A quest is completed while the app is open, and its reward collected',
  async (player) => {
    await player.opensSignedIn();
    await player.sees('Content Calendar');
    await player.service.do('complete-quest', { user: 'collector', quest: 'Good company' });
    await player.sees('COLLECT REWARD');
    await player.sees('Good company');
    await player.shows('reward');

    const session = await player.service.storedSession();
    const coins = async () => {
      const headers = { 'X-User-JWT': session['new:jwt:token'] ?? '' };
      const funds = await fetch(`${player.service.url}/api/v1/user/funds`, { headers });
      return (await funds.json()).data.deruduvi;
    };
    const before = await coins();
    await player.taps('COLLECT REWARD');
    await player.sees('Congratulations, you have received your reward.');
    if ((await coins()) !== before + 15) throw new Error('The reward was not paid');
    await player.seesNoMore('Good company');

    // The others wait on the Home tab, one after the other.
    await player.taps('CLAIM First purchase');
    await player.taps('COLLECT REWARD');
    await player.seesNoMore('First purchase');
    await player.finds('CLAIM Workbench').waitFor();
    await player.shows('next quest');
  },
);
