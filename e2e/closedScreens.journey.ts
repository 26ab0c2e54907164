import { journey } from './helpers/journey';

export default journey(
  'Opening and closing a screen many times doesn’t use more and more memory',
  async (user) => {
    const devTools = await user.page.context().newCDPSession(user.page);
    const visitQuests = async () => {
      await user.taps('QUESTS');
      await user.sees('Take a chance');
      await user.taps('Close');
      await user.noLongerSees('Take a chance');
      // The app ignores taps on the same spot for a moment.
      await user.page.waitForTimeout(1300);
    };
    const countNodes = async () => {
      await devTools.send('HeapProfiler.collectGarbage');
      return (await devTools.send('Memory.getDOMCounters')).nodes;
    };

    await user.opensAppSignedIn();
    await user.sees('Content Calendar');
    await visitQuests();
    const before = await countNodes();
    for (let visit = 0; visit < 5; visit += 1) await visitQuests();
    const added = (await countNodes()) - before;
    // The screen has about 300 nodes, so five leaked screens would add 1,500.
    if (added > 500) throw new Error(`${added} nodes of closed screens are still in memory`);
  },
);
