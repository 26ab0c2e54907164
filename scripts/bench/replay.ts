import { countFrames } from './frame/countFrames';
import { inOwnApp, type Measurement } from './frame/measurement';
import { arriveHome, openMatch } from './frame/openMatch';

const measurement: Measurement = {
  title: 'A frame while a match is watched',
  unit: 'ms',
  measure: inOwnApp(async (page) => {
    await arriveHome(page);
    await openMatch(page, 'nuvra.screens.game.WatchGame');
    await page.getByRole('progressbar', { name: 'Health' }).first().waitFor({ timeout: 60_000 });
    return countFrames(page, 0.5, () => page.waitForTimeout(8000));
  }),
};

export default measurement;
