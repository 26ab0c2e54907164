import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { Measurement } from './helpers/measurement';
import { runUntilFirstText } from './helpers/runUntilFirstText';

const MODULE_START = /^__d\(function ?\(.*?\) \{/gm;

/** Unlike a time, the number of modules is the same in every run. */
const measurement: Measurement = {
  title: 'Modules run before the first text',
  unit: '',
  measure: async ({ phoneBundle }) => {
    let modules = 0;
    const countModule = () => {
      modules += 1;
    };
    const code = readFileSync(phoneBundle, 'utf8').replace(MODULE_START, '$& countModule();');
    await runUntilFirstText(new Script(code), { countModule });
    return modules;
  },
};

export default measurement;
