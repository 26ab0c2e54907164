import { measureFrameTime } from './helpers/measureFrameTime';
import { type Measurement, onlyInNuvra } from './helpers/measurement';
import { swipeCards } from './helpers/swipeCards';

/** Opens the user's best showcased card, whose front is a web page. */
const OPEN_CARD = `(async () => {
  const { id } = JSON.parse(localStorage.getItem('new:user'));
  const headers = { 'X-User-JWT': localStorage.getItem('new:jwt:token') };
  const response = await fetch(NUVRA_SERVICE + '/api/v1/showcase/' + id + '/main', { headers });
  const { cards } = (await response.json()).data;
  openScreen('nuvra.collection.screens.ViewCard', { cardId: cards[0].id }, 'bare');
})()`;

const measurement: Measurement = {
  title: 'Frame time while flipping a card',
  unit: 'ms',
  measure: onlyInNuvra(async (page) => {
    await page.getByRole('tab', { name: 'Home' }).waitFor({ timeout: 60_000 });
    await page.evaluate(OPEN_CARD);
    await page.getByText('LEVEL UP').waitFor({ timeout: 60_000 });
    // Wait until the web page has finished its animations.
    await page.waitForTimeout(5000);
    return measureFrameTime(page, 0.5, () => swipeCards(page, { y: 420, sway: 60, pause: 900 }));
  }),
};

export default measurement;
