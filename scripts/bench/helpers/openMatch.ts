import type { Page } from 'playwright-core';
import type { ScreenId } from '@/navigation/types';

/** Waits until the Home tab has loaded and its animations have ended. */
export async function waitForHome(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).waitFor({ timeout: 60_000 });
  await page.waitForTimeout(4000);
}

export async function openMatch(page: Page, screen: ScreenId) {
  await page.evaluate(`(async () => {
    const read = async (path) => {
      const headers = { 'X-User-JWT': localStorage.getItem('new:jwt:token') };
      return (await (await fetch(NUVRA_SERVICE + '/api/v1/ultimate-team/' + path, { headers })).json()).data;
    };
    const { id } = JSON.parse(localStorage.getItem('new:user'));
    const { rosters } = await read('rosters?categoryId=1&userId=' + id);
    const { games } = await read('pve/games?categoryId=1&rosterId=' + rosters[0].id);
    const { game } = await read('pve/games/' + games[0].id);
    const cards = [game.user1, game.user2].flatMap(({ roster }) => roster.cards);
    const health = Object.fromEntries(cards.map(({ card }) => [card.id, { health: 0, alive: false }]));
    openScreen('${screen}', { breakdown: game, health }, 'bare');
  })()`);
}
