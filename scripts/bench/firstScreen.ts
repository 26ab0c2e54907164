import type { Measurement } from './frame/measurement';

const measurement: Measurement = {
  title: 'Time to the first usable screen',
  unit: 'ms',
  measure: (app) => app.load({ signedIn: false }, (page) => app.timeUntil(page, '[role="button"], button')),
};

export default measurement;
