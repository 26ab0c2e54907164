import type { Measurement } from './helpers/measurement';

const measurement: Measurement = {
  title: 'Code downloaded for the first screen',
  unit: 'kB',
  measure: (app) =>
    app.load({ isSignedIn: false }, async (page) => {
      await app.timeUntil(page, '[role="button"], button');
      const bytes = await page.evaluate(() =>
        performance
          .getEntriesByType('resource')
          .filter(({ name }) => /\.(js|wasm)$/.test(name))
          .reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).encodedBodySize, 0),
      );
      return bytes / 1000;
    }),
};

export default measurement;
