import { journey } from './helpers/journey';
import type { User } from './helpers/User';

const seesLevel = (user: User, level: number) =>
  user.page.locator(`iframe[src*="level=${level}"]`).waitFor({ state: 'attached' });

export default journey(
  'Users can open a card, flip it over and level it up',
  async (user) => {
    await user.opensAppSignedIn();
    await user.taps('Library');
    await user.taps(/^Core/);
    await user.taps(/Mastery Roles/i);
    // The user has only one copy of this card, so it opens without a choice of copies. Its front is a web page.
    await user.taps(/^kvartz/);
    await user.sees('LEVEL UP');
    await seesLevel(user, 1);
    await user.takesScreenshot('front');

    // Swiping must flip the card even though its front is a web page and its back scrolls.
    await user.swipes([300, 420], [80, 420]);
    await user.taps('HISTORY');
    await user.sees('Card History');
    await user.takesScreenshot('history');
    await user.taps('STATS');
    const stats = user.page.getByText('Stats Per Round');
    const before = await stats.boundingBox();
    await user.swipes([195, 560], [195, 380]);
    const after = await stats.boundingBox();
    if (!before || !after || after.y >= before.y) throw new Error('The back does not scroll');
    await user.sees('ACCURACY');
    await user.swipes([100, 420], [320, 420]);
    await user.noLongerSees('ACCURACY');

    await user.taps(/LEVEL UP/);
    await user.taps('UPGRADE');
    await user.sees('RENDERING NEW CARD');
    await user.takesScreenshot('leveling up', { immediately: true });
    await user.noLongerSees('RENDERING NEW CARD');
    await seesLevel(user, 2);
    await user.takesScreenshot('new level');

    await user.taps('Item Info');
    await user.sees('CARD ID');
    await user.takesScreenshot('info');
    await user.taps('Close');
    await user.taps('Close');
    await user.sees(/^3\/4 COLLECTED$/i);
  },
  { isLean: true },
);
