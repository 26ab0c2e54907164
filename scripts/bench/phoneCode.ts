import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { Measurement } from './frame/measurement';
import { untilFirstText } from './frame/untilFirstText';

const measurement: Measurement = {
  title: 'Time to the phone’s first text, in Node',
  unit: 'ms',
  measure: async ({ phoneBundle }) => {
    const bundle = new Script(readFileSync(phoneBundle, 'utf8'));
    const start = performance.now();
    await untilFirstText(bundle);
    return performance.now() - start;
  },
};

export default measurement;
