import { measureFrameTime } from './helpers/measureFrameTime';
import { type Measurement, onlyInNuvra } from './helpers/measurement';
import { openMatch, waitForHome } from './helpers/openMatch';

const measurement: Measurement = {
  title: 'Frame time while watching a match',
  unit: 'ms',
  measure: onlyInNuvra(async (page) => {
    await waitForHome(page);
    await openMatch(page, 'nuvra.screens.game.WatchGame');
    await page.getByRole('progressbar', { name: 'Health' }).first().waitFor({ timeout: 60_000 });
    return measureFrameTime(page, 0.5, () => page.waitForTimeout(8000));
  }),
};

export default measurement;
