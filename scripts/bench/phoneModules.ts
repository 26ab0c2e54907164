import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { Measurement } from './helpers/measurement';
import { runUntilFirstText } from './helpers/runUntilFirstText';

const MODULE_START = /^__d\(function ?\(.*?\) \{/gm;

/** Counts modules instead of measuring the time, because their number is the same in every run. */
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
