import { journey } from './frame/journey';

export default journey('A screen that is opened again and again leaves nothing behind', async (player) => {
  const browser = await player.page.context().newCDPSession(player.page);
  const visitQuests = async () => {
    await player.taps('QUESTS');
    await player.sees('Take a chance');
    await player.taps('Close');
    await player.seesNoMore('Take a chance');
    // Until the next tap there counts.
    await player.page.waitForTimeout(1300);
  };
  const countNodes = async () => {
    await browser.send('HeapProfiler.collectGarbage');
    return (await browser.send('Memory.getDOMCounters')).nodes;
  };

  await player.opensSignedIn();
  await player.sees('Content Calendar');
  await visitQuests();
  const before = await countNodes();
  for (let visit = 0; visit < 5; visit += 1) await visitQuests();
  const kept = (await countNodes()) - before;
  // The screen has some 300.
  if (kept > 500) throw new Error(`${kept} nodes of closed screens are still there`);
});
