import type { Measurement } from './frame/measurement';

const measurement: Measurement = {
  title: 'Time to the signed-in tabs',
  unit: 'ms',
  measure: (app) => app.load({ signedIn: true }, (page) => app.timeUntil(page, '[role="tab"]')),
};

export default measurement;
