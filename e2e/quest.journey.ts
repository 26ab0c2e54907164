import { fetchInventory } from './helpers/inventory';
import { journey } from './helpers/journey';

export default journey(
  'Users can collect the reward as soon as a quest is completed',
  async (user) => {
    await user.opensAppSignedIn();
    await user.sees('Content Calendar');
    await user.service.do('complete-quest', { user: 'collector', quest: 'Good company' });
    await user.sees('COLLECT REWARD');
    await user.sees('Good company');
    await user.takesScreenshot('reward');

    const before = await fetchInventory(user.service);
    await user.taps('COLLECT REWARD');
    await user.sees('Congratulations, you have received your reward.');
    const { deruduvi } = await fetchInventory(user.service);
    if (deruduvi !== before.deruduvi + 15) throw new Error('The reward was not paid');
    await user.noLongerSees('Good company');

    // The Home tab shows one quest at a time. Claiming a reward brings up the next completed quest.
    await user.taps('CLAIM First purchase');
    await user.taps('COLLECT REWARD');
    await user.noLongerSees('First purchase');
    await user.finds('CLAIM Workbench').waitFor();
    await user.takesScreenshot('next quest');

    // On a small phone, the list can scroll by a whole quest.
    await user.page.setViewportSize({ width: 390, height: 600 });
    await user.taps('QUESTS');
    await user.taps(/^GENERAL QUESTS/);
    await user.sees('Unwrapper');
    await user.service.do('complete-quest', { user: 'collector', quest: 'Bargain hunter' });
    await user.sees('COLLECT REWARD');
    // The quest moves to the top of the list. Wait until the list could have scrolled away from it.
    await user.page.waitForTimeout(500);
    const row = await user.page.getByLabel('CLAIM Bargain hunter').last().boundingBox();
    if (!row || row.y < 150) throw new Error('The completed quest is above the visible part of the list');
  },
  { isLean: true },
);
