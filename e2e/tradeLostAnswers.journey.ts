/*
 * Loses the response to a new offer and blocks the app from finding out what became of it. After a
 * restart, the app must report the first offer before it sends a different one. Later the response
 * to an acceptance is lost as well. The number of open trades in the service shows whether each
 * action took effect exactly once.
 */
import type { TradesPage } from '@service/records';
import { journey } from './frame/journey';
import { picksCard, startsTrade } from './trading';

export default journey(
  'Lost answers neither send an offer twice nor hide an exchange',
  async (player) => {
    const { service } = player;
    player.expectsError(/ERR_|Failed to fetch/);
    await player.opensSignedIn();
    const total = async (status: string) =>
      (await service.reads<TradesPage>(`trade/?status=${status}&page=1`)).total;
    // Trades may be open from the start, so later counts are compared with this one.
    const before = await total('open');

    await startsTrade(player);
    await picksCard(player, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await picksCard(player, 'ADD ITEMS OUT', /Uncommon/i);
    await service.fault({ path: 'trade/create-offer', kind: 'lose', times: 1 });
    // Without this second fault, the app could look up its trades and learn that the offer had
    // arrived.
    await service.fault({ path: 'trade', kind: 'drop' });
    await player.taps('SEND OFFER');
    await player.sees(/It may still go through/);
    await player.shows('not known');
    await service.do('clear-faults');

    // Other cards make it another offer: the first one is shown before that goes out too.
    await player.opens();
    await startsTrade(player);
    await picksCard(player, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await picksCard(player, 'ADD ITEMS OUT', /Common/i);
    await player.taps('SEND OFFER');
    await player.sees(/See OUTGOING/);
    await player.shows('it had arrived');
    await player.taps(/^You have sent an offer to rival a few seconds ago/);
    await player.taps('WITHDRAW OFFER');
    await player.taps('WITHDRAW TRADE');
    await player.sees('Trade Withdrawn');
    await player.taps('Close');
    await player.shows('the new one is still there');
    // The second offer has been kept on the screen, so sending it needs no new choice of cards.
    await player.taps('SEND OFFER');
    await player.sees('Trade offer sent');
    // Say 3 trades were open. The first offer makes 4, withdrawing it 3 and the second offer 4, so
    // the difference is 1.
    const offers = (await total('open')) - before;
    if (offers !== 1) throw new Error(`${offers} offers are open`);

    await service.do('rival-offers-trade', { user: 'collector' });
    await player.taps(/has sent an offer a few seconds ago/);
    await service.fault({ path: 'trade/accept-offer', kind: 'lose', times: 1 });
    await player.taps('ACCEPT OFFER');
    await player.taps('ACCEPT TRADE');
    await player.sees('You have accepted the trade');
    // The rival's offer adds one open trade and accepting it removes one, so only the user's
    // second offer remains on top of the old count.
    if ((await total('open')) !== before + 1) throw new Error('The trade is still open');
  },
  { isLean: true },
);
