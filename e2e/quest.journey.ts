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
  },
  { isLean: true },
);
