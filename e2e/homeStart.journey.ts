import { journey } from './frame/journey';

/** What the places of Home's blocks depend on. */
const READS = ['categories/', 'packs/*', 'calendar/*', 'leaderboards/*', 'achievements/*', 'followers/*'];

export default journey(
  'Home comes in whole on a slow connection, and then nothing moves',
  async (player) => {
    await player.opensSignedIn();
    for (const path of READS) await player.service.fault({ path, kind: 'slow', seconds: 0.3 });
    await player.opens();
    await player.finds('Home', 'tab').waitFor();
    const moved = player.page.evaluate(async () => {
      const texts: (string | undefined)[] = [];
      const watch = new PerformanceObserver((list) => {
        const shifts = list.getEntries() as (PerformanceEntry & { sources: { node?: Node }[] })[];
        texts.push(...shifts.flatMap(({ sources }) => sources.map(({ node }) => node?.textContent ?? '?')));
      });
      // What can't be seen yet may move.
      watch.observe({ type: 'layout-shift' });
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return texts;
    });
    await player.sees('Content Calendar');
    await player.sees('First purchase');
    await player.shows('home');
    const texts = await moved;
    if (texts.length) throw new Error(`These moved: ${texts.join(', ')}`);
  },
  { isLean: true },
);
