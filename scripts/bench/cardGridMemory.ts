import type { Measurement } from './helpers/measurement';
import { countRounds, scrollGrid } from './helpers/scrollGrid';

const roundOf = countRounds();

const measurement: Measurement = {
  title: 'Memory after scrolling 5,000 cards',
  unit: 'MB',
  measure: async (app) => (await scrollGrid(app, roundOf(app)))?.megabytes,
};

export default measurement;
