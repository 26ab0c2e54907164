import { countFrames } from './frame/countFrames';
import { inOwnApp, type Measurement } from './frame/measurement';
import { arriveHome, openMatch } from './frame/openMatch';

const measurement: Measurement = {
  title: 'A frame while a match’s result comes in',
  unit: 'ms',
  measure: inOwnApp(async (page) => {
    await arriveHome(page);
    return countFrames(page, 0.9, async () => {
      await openMatch(page, 'nuvra.screens.game.PostGameResult');
      await page.getByRole('button', { name: 'DONE' }).waitFor({ timeout: 60_000 });
      await page.waitForTimeout(2500);
    });
  }),
};

export default measurement;
