import { measureFrameTime } from './helpers/measureFrameTime';
import { type Measurement, onlyInNuvra } from './helpers/measurement';
import { openMatch, waitForHome } from './helpers/openMatch';

const measurement: Measurement = {
  title: 'Frame time opening a match result (90%)',
  unit: 'ms',
  measure: onlyInNuvra(async (page) => {
    await waitForHome(page);
    return measureFrameTime(page, 0.9, async () => {
      await openMatch(page, 'nuvra.screens.game.PostGameResult');
      await page.getByRole('button', { name: 'DONE' }).waitFor({ timeout: 60_000 });
      await page.waitForTimeout(2500);
    });
  }),
};

export default measurement;
