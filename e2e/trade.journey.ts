/*
 * Sends an offer that the rival declines, then accepts one that the rival makes. Before accepting,
 * the journey reads the score changes promised on the screen and the current scores of both users.
 * Afterwards the real changes must match the promised ones.
 */
import { RIVAL } from '@service/world/seedUsers';
import { journey } from './helpers/journey';
import { fetchScore, pickCard, readScoreChange, startTrade } from './trading';

export default journey(
  'Users can trade, and both scores change as shown before',
  async (user) => {
    const { service } = user;
    await user.opensAppSignedIn();
    await startTrade(user);
    await user.takesScreenshot('empty trade');
    await pickCard(user, 'ADD ITEMS IN', /Tier 2 Epic/i);
    await pickCard(user, 'ADD ITEMS OUT', /Uncommon/i);
    await user.sees('YOUR SCORE CHANGE');
    await user.takesScreenshot('offer');
    await user.taps('SEND OFFER');
    await user.sees('Trade offer sent');
    await user.taps('OUTGOING');
    await user.takesScreenshot('sent');

    await service.do('rival-answers-trade', { answer: 'decline', message: 'Not that one' });
    await service.do('rival-offers-trade', { user: 'collector' });
    await user.taps('INCOMING');
    await user.taps(/has sent an offer a few seconds ago/);
    await user.sees('ACCEPT OFFER');
    await user.takesScreenshot('their offer');

    // The user's score comes first and the rival's second, the same order as in the changes read
    // from the screen.
    const scores = () => Promise.all([fetchScore(service), fetchScore(service, RIVAL)]);
    // The promised changes can only be read while the offer is open, and the old scores only
    // before it is accepted.
    const [expected, before] = [await readScoreChange(user), await scores()];
    await user.taps('ACCEPT OFFER');
    await user.taps('ACCEPT TRADE');
    await user.sees('You have accepted the trade');
    const after = await scores();
    // For example, scores going from 1200 and 900 to 1220 and 870 give the changes 20 and -30.
    const changes = after.map((score, place) => score - (before[place] ?? 0));
    // Compare as strings, because two separate arrays are never equal by themselves.
    if (String(changes) !== String(expected))
      throw new Error(`The scores changed by ${changes} instead of ${expected}`);
  },
  { isLean: true },
);
