import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import type { Measurement } from './frame/measurement';
import { untilFirstText } from './frame/untilFirstText';

/** How each module of a bundle begins. */
const MODULE = /^__d\(function ?\(.*?\) \{/gm;

/** The same in every run: it shows at once when something has slipped in front of the logo. */
const measurement: Measurement = {
  title: 'Modules run before the phone’s first text',
  unit: '',
  measure: async ({ phoneBundle }) => {
    let modules = 0;
    const countModule = () => {
      modules += 1;
    };
    const code = readFileSync(phoneBundle, 'utf8').replace(MODULE, '$& countModule();');
    await untilFirstText(new Script(code), { countModule });
    return modules;
  },
};

export default measurement;
