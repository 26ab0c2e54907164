import { RIVAL } from '@service/world/seedUsers';
import { journey } from './frame/journey';
import { picksCard, promisedChange, scoreOf, startsTrade } from './trading';

export default journey(
  'Two collectors trade, and both scores change as promised',
  async (player) => {
    const { service } = player;
    await player.opensSignedIn();
    await startsTrade(player);
    await player.shows('nothing yet');
    await picksCard(player, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await picksCard(player, 'ADD ITEMS OUT', /Uncommon/i);
    await player.sees('YOUR SCORE CHANGE');
    await player.shows('offer');
    await player.taps('SEND OFFER');
    await player.sees('Trade offer sent');
    await player.taps('OUTGOING');
    await player.shows('sent');

    await service.do('rival-answers-trade', { answer: 'decline', message: 'Not that one' });
    await service.do('rival-offers-trade', { user: 'collector' });
    await player.taps('INCOMING');
    await player.taps(/has sent an offer a few seconds ago/);
    await player.sees('ACCEPT OFFER');
    await player.shows('their offer');

    const scores = () => Promise.all([scoreOf(service), scoreOf(service, RIVAL)]);
    const [promised, before] = [await promisedChange(player), await scores()];
    await player.taps('ACCEPT OFFER');
    await player.taps('ACCEPT TRADE');
    await player.sees('You have accepted the trade');
    const after = await scores();
    const changes = after.map((score, place) => score - (before[place] ?? 0));
    if (String(changes) !== String(promised)) throw new Error(`Promised ${promised}, but it was ${changes}`);
  },
  { isLean: true },
);
