/*
 * Times how many milliseconds a signed-in load takes until `[role="tab"]` matches on the page.
 */
import type { Measurement } from './helpers/measurement';

const measurement: Measurement = {
  title: 'Time to the signed-in tabs',
  unit: 'ms',
  measure: (app) => app.load({ isSignedIn: true }, (page) => app.timeUntil(page, '[role="tab"]')),
};

export default measurement;
