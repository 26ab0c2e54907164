import { craftingPlans } from '@service/domains/crafting/plans';
import { slotsOf } from '@service/domains/crafting/workshop';
import type { CraftingSlot } from '@service/records';
import { screen } from '@testing-library/react-native';
import { DAY, HOUR } from '@/platform/time';
import { openCrafting } from '@/routes/crafting';
import { showTransactions } from '@/routes/nav';
import { openPackPage } from '@/routes/packs';
import { stopTheClock } from '@/testing/clock';
import { goBack, leaveEmpty, openApp, settle } from '@/testing/openApp';

type Started = Awaited<ReturnType<typeof openApp>>;

stopTheClock();

async function openCraft({ connection: { world }, user }: Started) {
  const plan = craftingPlans(world)[0] as CraftingSlot['plan'];
  const slot = { id: 99, start: world.clock.date(-HOUR), end: world.clock.date(HOUR), plan };
  (slotsOf(world, user.id) as CraftingSlot[]).push(slot);
  await settle(() => openCrafting());
}

async function openSale({ connection: { world } }: Started) {
  const pack = world.catalogue.packTemplates.find(({ name }) => name.includes('Weekend'));
  await settle(() => openPackPage(Number(pack?.id)));
}

test.each([
  ['an event', undefined, 'ENDS IN'],
  ['a sale', openSale, 'ENDS IN'],
  ['a craft', openCraft, /^\d\d:\d\d:\d\d$/],
])('%s that has ended while another screen was open shows it right away', async (_, open, countdown) => {
  // At the start of a month, the events would belong to the month before.
  jest.setSystemTime(new Date('2026-05-15T12:00:00Z'));
  leaveEmpty('nuvra.nav.screens.Transactions');
  const started = await openApp(open && (() => undefined));
  await open?.(started);
  const { length } = await screen.findAllByText(countdown);
  await settle(showTransactions);
  // The time passes without any timer running, and nothing can be refetched.
  await started.connection.dev('fault', { path: '*', kind: 'drop' });
  jest.setSystemTime(Date.now() + 2 * DAY + HOUR);
  await settle(goBack);
  expect(screen.queryAllByText(countdown).length).toBeLessThan(length);
});
