import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { Phone } from '../../e2e/phones/phone/Phone';
import type { Measurement } from './frame/measurement';

const measurement: Measurement = {
  title: 'Code run when the phone app starts, in Node',
  unit: 'ms',
  measure: async ({ phoneBundle }) => {
    const bundle = new Script(readFileSync(phoneBundle, 'utf8'));
    const phone = new Phone({ platform: 'android' });
    const start = performance.now();
    phone.open(bundle);
    phone.turnOff();
    return performance.now() - start;
  },
};

export default measurement;
