import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { Phone } from '../../e2e/phones/phone/Phone';
import type { Measurement } from './frame/measurement';

/** How each module of a bundle begins. */
const MODULE = /^__d\(function ?\(.*?\) \{/gm;

const measurement: Measurement = {
  title: 'Modules run before the phone’s first text',
  unit: '',
  measure: ({ name, phoneBundle }) => {
    if (name === 'empty') return Promise.resolve(undefined);
    return new Promise((resolve) => {
      let modules = 0;
      const phone = new Phone({
        platform: 'android',
        inspect: ({ kind }) => {
          if (kind !== 'RCTText') return;
          phone.turnOff();
          resolve(modules);
        },
      });
      phone.engine.define({
        countModule: () => {
          modules += 1;
        },
      });
      phone.open(new Script(readFileSync(phoneBundle, 'utf8').replace(MODULE, '$& countModule();')));
    });
  },
};

export default measurement;
