/*
 * Checks that the app copes with not knowing whether a request succeeded, both when sending an
 * offer and when accepting one. The first offer reaches the service although its response is lost,
 * so the app must reveal it instead of sending another right away. The user then withdraws it and
 * sends the second offer on purpose. Counting the open trades in the service exposes any
 * duplicate.
 */
import type { TradesPage } from '@service/records';
import { journey } from './helpers/journey';
import { pickCard, startTrade } from './trading';

export default journey(
  'A trade offer is sent only once, and an accepted trade goes through, even if responses are lost',
  async (user) => {
    const { service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await user.opensAppSignedIn();
    // The total comes from the service, so it doesn't depend on what the app has loaded or shows.
    const countTrades = async (status: string) =>
      (await service.get<TradesPage>(`trade/?status=${status}&page=1`)).total;
    const before = await countTrades('open');

    await startTrade(user);
    await pickCard(user, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await pickCard(user, 'ADD ITEMS OUT', /Uncommon/i);
    // The offer is stored although its response never arrives, which is why it turns up under the
    // outgoing offers later.
    await service.injectFault({ path: 'trade/create-offer', kind: 'lose', times: 1 });
    await service.injectFault({ path: 'trade', kind: 'drop' });
    await user.taps('SEND OFFER');
    await user.sees(/It may still go through/);
    await user.takesScreenshot('outcome unknown');
    // Lift the faults before the restart, or the app still couldn't find out about the first
    // offer.
    await service.do('clear-faults');

    // After a restart, the user makes another offer with one of the same cards. Instead of sending it, the app reports
    // that the first offer went through.
    await user.opensApp();
    await startTrade(user);
    await pickCard(user, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await pickCard(user, 'ADD ITEMS OUT', /Common/i);
    await user.taps('SEND OFFER');
    await user.sees(/See OUTGOING/);
    await user.takesScreenshot('first offer went through');
    await user.taps(/^You have sent an offer to rival a few seconds ago/);
    // Withdraw the first offer, so that the second is the only new one left to count.
    await user.taps('WITHDRAW OFFER');
    await user.taps('WITHDRAW TRADE');
    await user.sees('Trade Withdrawn');
    await user.taps('Close');
    await user.takesScreenshot('second offer not sent yet');
    // The first tap on this button only brought up the report; this one really sends the second
    // offer.
    await user.taps('SEND OFFER');
    await user.sees('Trade offer sent');
    const offers = (await countTrades('open')) - before;
    // A result of 2 would mean a duplicate or a failed withdrawal, and 0 that the second offer
    // never arrived.
    if (offers !== 1) throw new Error(`${offers} offers are open`);

    await service.do('rival-offers-trade', { user: 'collector' });
    await user.taps(/has sent an offer a few seconds ago/);
    await service.injectFault({ path: 'trade/accept-offer', kind: 'lose', times: 1 });
    await user.taps('ACCEPT OFFER');
    await user.taps('ACCEPT TRADE');
    await user.sees('You have accepted the trade');
    // The user's second offer is still open, hence the one above the starting count. The rival's
    // offer must be gone from it.
    if ((await countTrades('open')) !== before + 1) throw new Error('The trade is still open');
  },
  { isLean: true },
);
