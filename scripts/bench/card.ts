import { countFrames } from './frame/countFrames';
import { inOwnApp, type Measurement } from './frame/measurement';
import { throwAside } from './frame/throwAside';

/** The best card of the user's shelf, whose front is a page of its own. */
const OPEN_CARD = `(async () => {
  const { id } = JSON.parse(localStorage.getItem('new:user'));
  const headers = { 'X-User-JWT': localStorage.getItem('new:jwt:token') };
  const answer = await fetch(NUVRA_SERVICE + '/api/v1/showcase/' + id + '/main', { headers });
  const { cards } = (await answer.json()).data;
  openScreen('nuvra.collection.screens.ViewCard', { cardId: cards[0].id }, 'bare');
})()`;

const measurement: Measurement = {
  title: 'A frame while a card is turned over',
  unit: 'ms',
  measure: inOwnApp(async (page) => {
    await page.getByRole('tab', { name: 'Home' }).waitFor({ timeout: 60_000 });
    await page.evaluate(OPEN_CARD);
    await page.getByText('LEVEL UP').waitFor({ timeout: 60_000 });
    // Until its page has settled.
    await page.waitForTimeout(5000);
    return countFrames(page, 0.5, () => throwAside(page, { y: 420, sway: 60, pause: 900 }));
  }),
};

export default measurement;
