import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { Measurement } from './helpers/measurement';
import { runUntilFirstText } from './helpers/runUntilFirstText';

const measurement: Measurement = {
  title: 'Time to the first text on a phone (in Node)',
  unit: 'ms',
  measure: async ({ phoneBundle }) => {
    const bundle = new Script(readFileSync(phoneBundle, 'utf8'));
    const start = performance.now();
    await runUntilFirstText(bundle);
    return performance.now() - start;
  },
};

export default measurement;
