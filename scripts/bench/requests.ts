import type { Page } from 'playwright-core';
import type { OpenScreen } from '@/screens/Dev/openScreen';
import type { Report } from './frame/measurement';
import { RequestCounter } from './frame/RequestCounter';

const PACK = 'Diamond Pack 2022';

const change = (service: string, action: string, fields: object) =>
  fetch(`${service}/dev/${action}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  });

type Step = [name: string, act: (page: Page) => Promise<unknown>, seen: string | RegExp];

const tab = (name: string) => (page: Page) => page.getByRole('tab', { name }).tap();
const button = (name: string | RegExp) => (page: Page) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().tap();

/** Any screen on its own, after the one before it has been left. */
const screen =
  (...args: Parameters<OpenScreen>) =>
  async (page: Page) => {
    await page.goBack();
    await page.evaluate((shown) => {
      (globalThis as unknown as { openScreen: OpenScreen }).openScreen(...shown);
    }, args);
  };

/** What a collector with hundreds of packs does, each step with what can be read in the end. */
const STEPS: Step[] = [
  ['Start', (page) => page.reload(), 'Content Calendar'],
  ['Library', tab('Library'), /^Core/],
  ['Play', tab('Play'), 'Challenge PVP'],
  ['Trading', tab('Trading'), 'Exchange'],
  ['Packs', tab('Packs'), PACK],
  ['A pack', button(new RegExp(PACK)), 'Content Distribution'],
  ['Its purchase: the question', button(/^Buy Now/), 'Confirm Purchase'],
  ['Its purchase', button('CONFIRM'), /^Successfully bought/],
  ['My Packs', screen('nuvra.packs.screens.OwnedPacks', {}, 'modal'), 'View Packs'],
  ['Market', screen('nuvra.screens.market.home', {}, 'modal'), /\$\d/],
  ['Somebody’s profile', screen('nuvra.profile.screens.UserProfile', { userId: 1002 }, 'modal'), 'Showcase'],
  ['Crafting', screen('nuvra.crafting.screens.Home', {}, 'modal'), 'Uncommon Player'],
  ['A recipe', button(/^Uncommon Player/), 'REQUIREMENTS'],
  ['My Rosters', screen('nuvra.screens.rosters.Home', {}, 'modal'), 'First Five'],
  ['A roster', button(/^Edit First Five/), 'BONUSES'],
  ['A player for it', button(/^Rifler/), 'OVR RANGE'],
];

const report: Report = {
  report: (app) =>
    app.load({ signedIn: true }, async (page) => {
      page.setDefaultTimeout(120_000);
      for (let hundreds = 0; hundreds < 6; hundreds += 1) {
        await change(app.service, 'grant-packs', { user: 'collector', pack: PACK, amount: 100 });
      }
      const counter = await RequestCounter.create(page, app.service);
      const lines = [['Requests', 'all', 'again', 'in turn']];
      for (const [name, act, seen] of STEPS) {
        const { all, again, sequential } = await counter.during(async () => {
          await act(page);
          await page.getByText(seen).filter({ visible: true }).first().waitFor();
        });
        lines.push([name, ...[all, again, sequential].map(String)]);
      }
      await change(app.service, 'restart', {});
      return lines
        .map(([name = '', ...numbers]) => name.padEnd(42) + numbers.map((one) => one.padStart(10)).join(''))
        .join('\n');
    }),
};

export default report;
