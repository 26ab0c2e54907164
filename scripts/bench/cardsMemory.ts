import type { Measurement } from './frame/measurement';
import { countRounds, scrollGrid } from './frame/scrollGrid';

const roundOf = countRounds();

const measurement: Measurement = {
  title: 'Memory after that',
  unit: 'MB',
  measure: async (app) => (await scrollGrid(app, roundOf(app)))?.megabytes,
};

export default measurement;
