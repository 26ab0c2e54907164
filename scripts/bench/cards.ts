import type { Measurement } from './frame/measurement';
import { countRounds, scrollGrid } from './frame/scrollGrid';

const roundOf = countRounds();

const measurement: Measurement = {
  title: '5,000 cards scrolled, beside plain boxes',
  unit: 'fps',
  measure: async (app) => (await scrollGrid(app, roundOf(app)))?.framesPerSecond,
};

export default measurement;
