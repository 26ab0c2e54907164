import type { Measurement } from './helpers/measurement';
import { countRounds, scrollGrid } from './helpers/scrollGrid';

const roundOf = countRounds();

const measurement: Measurement = {
  title: 'Scrolling 5,000 cards (empty app: boxes)',
  unit: 'fps',
  measure: async (app) => (await scrollGrid(app, roundOf(app)))?.framesPerSecond,
};

export default measurement;
