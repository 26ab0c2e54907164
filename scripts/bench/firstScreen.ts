import type { Measurement } from './helpers/measurement';

const measurement: Measurement = {
  title: 'Time to the first usable screen',
  unit: 'ms',
  measure: (app) => app.load({ isSignedIn: false }, (page) => app.timeUntil(page, '[role="button"], button')),
};

export default measurement;
