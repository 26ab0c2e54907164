import type { Page } from 'playwright-core';
import type { OpenScreen } from '@/screens/Dev/openScreen';
import type { Report } from './helpers/measurement';
import { RequestCounter } from './helpers/RequestCounter';

const PACK = 'Diamond Pack 2022';

const runDevAction = (service: string, action: string, fields: object) =>
  fetch(`${service}/dev/${action}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(fields),
  });

type Step = [name: string, act: (page: Page) => Promise<unknown>, expectedText: string | RegExp];

const tapTab = (name: string) => (page: Page) => page.getByRole('tab', { name }).tap();
const tapButton = (name: string | RegExp) => (page: Page) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().tap();

const openScreen =
  (...args: Parameters<OpenScreen>) =>
  async (page: Page) => {
    await page.goBack();
    await page.evaluate((options) => {
      (globalThis as unknown as { openScreen: OpenScreen }).openScreen(...options);
    }, args);
  };

/** What a user with hundreds of packs does. */
const STEPS: Step[] = [
  ['Start', (page) => page.reload(), 'Content Calendar'],
  ['Library', tapTab('Library'), /^Core/],
  ['Play', tapTab('Play'), 'Challenge PVP'],
  ['Trading', tapTab('Trading'), 'Exchange'],
  ['Packs', tapTab('Packs'), PACK],
  ['A pack', tapButton(new RegExp(PACK)), 'Content Distribution'],
  ['Buying it: confirmation', tapButton(/^Buy Now/), 'Confirm Purchase'],
  ['Buying it', tapButton('CONFIRM'), /^Successfully bought/],
  ['My Packs', openScreen('nuvra.packs.screens.OwnedPacks', {}, 'modal'), 'View Packs'],
  ['Market', openScreen('nuvra.screens.market.home', {}, 'modal'), /\$\d/],
  [
    'Another user’s profile',
    openScreen('nuvra.profile.screens.UserProfile', { userId: 1002 }, 'modal'),
    'Showcase',
  ],
  ['Crafting', openScreen('nuvra.crafting.screens.Home', {}, 'modal'), 'Uncommon Player'],
  ['A recipe', tapButton(/^Uncommon Player/), 'REQUIREMENTS'],
  ['My Rosters', openScreen('nuvra.screens.rosters.Home', {}, 'modal'), 'First Five'],
  ['A roster', tapButton(/^Edit First Five/), 'BONUSES'],
  ['A player for the roster', tapButton(/^Rifler/), 'OVR RANGE'],
];

const report: Report = {
  report: (app) =>
    app.load({ isSignedIn: true }, async (page) => {
      page.setDefaultTimeout(120_000);
      for (let count = 0; count < 6; count += 1) {
        await runDevAction(app.service, 'grant-packs', { user: 'collector', pack: PACK, amount: 100 });
      }
      const counter = await RequestCounter.create(page, app.service);
      const lines = [['Requests', 'all', 'repeated', 'in series']];
      for (const [name, act, expectedText] of STEPS) {
        const { all, repeated, sequential } = await counter.during(async () => {
          await act(page);
          await page.getByText(expectedText).filter({ visible: true }).first().waitFor();
        });
        lines.push([name, ...[all, repeated, sequential].map(String)]);
      }
      await runDevAction(app.service, 'restart', {});
      return lines
        .map(
          ([name = '', ...numbers]) =>
            name.padEnd(42) + numbers.map((number) => number.padStart(10)).join(''),
        )
        .join('\n');
    }),
};

export default report;
