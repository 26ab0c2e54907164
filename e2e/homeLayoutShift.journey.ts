import { journey } from './helpers/journey';

/** Requests whose responses affect the layout of the Home tab. */
const REQUESTS = ['categories/', 'packs/*', 'calendar/*', 'leaderboards/*', 'achievements/*', 'followers/*'];

export default journey(
  'The content of the Home tab doesn’t jump around while it loads',
  async (user) => {
    await user.opensAppSignedIn();
    for (const path of REQUESTS) await user.service.injectFault({ path, kind: 'slow', seconds: 0.3 });
    await user.opensApp();
    await user.finds('Home', 'tab').waitFor();
    const movedTexts = user.page.evaluate(async () => {
      const texts: (string | undefined)[] = [];
      const observer = new PerformanceObserver((list) => {
        const shifts = list.getEntries() as (PerformanceEntry & { sources: { node?: Node }[] })[];
        texts.push(...shifts.flatMap(({ sources }) => sources.map(({ node }) => node?.textContent ?? '?')));
      });
      // Reports only what moves on the visible part of the page.
      observer.observe({ type: 'layout-shift' });
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return texts;
    });
    await user.sees('Content Calendar');
    await user.sees('First purchase');
    await user.takesScreenshot('home');
    const texts = await movedTexts;
    if (texts.length) throw new Error(`These moved: ${texts.join(', ')}`);
  },
  { isLean: true },
);
