import { rosterBook } from '@service/domains/rosters/book';
import { screen, waitFor, within } from '@testing-library/react-native';
import { queryClient } from '@/data/queryClient';
import { mapsKey, playerRolesKey, userItemsChanged, userRostersKey } from '@/data/queryHooks';
import { openRosters } from '@/routes/rosters';
import { openApp, press, pullDown, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

async function openEditor(name: string) {
  const app = await openApp(openRosters);
  await press(`Edit ${name}`);
  await screen.findByRole('heading', { name: 'BONUSES' });
  const { world } = app.connection;
  const roster = [...rosterBook(world).values()].find((one) => one.name === name);
  if (!roster) throw new Error(`No roster ${name}`);
  return {
    ...app,
    roster,
    coins: () => world.funds.of(app.user.id).silvercoins,
  };
}

test('the editor marks a card in the wrong role, and says if the roster no longer exists', async () => {
  const { connection, roster } = await openEditor('Next Season');
  await screen.findByRole('button', { name: /^Entry, .*, in the wrong role$/ });
  expect(screen.getByText('PENALTIES')).toBeTruthy();
  expect(screen.getAllByText('Flex')).toHaveLength(1);

  rosterBook(connection.world).delete(roster.id);
  await settle(userItemsChanged);
  await screen.findByText('This roster no longer exists.');
  expect(screen.queryByRole('button', { name: 'Rename' })).toBeNull();
});

test('if the maps can’t be loaded, the user can try again', async () => {
  const { connection } = await openApp(openRosters);
  await connection.dev('fault', { path: 'ultimate-team/maps', kind: 'drop' });
  await screen.findByText('First Five');
  await settle(() => queryClient.resetQueries({ queryKey: ['utMaps'] }));
  await press('Edit First Five');
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('STRONG MAPS');
});

test('one press retries all requests with empty responses', async () => {
  await openEditor('First Five');
  await settle(() => {
    for (const queryKey of [mapsKey(), playerRolesKey()]) queryClient.setQueriesData({ queryKey }, []);
  });
  await press('TRY AGAIN');
  await screen.findByRole('heading', { name: 'BONUSES' });
});

test('pulling down loads changes from another phone, in the editor and on the levels screen', async () => {
  const { connection, roster } = await openEditor('First Five');
  roster.name = 'Last Five';
  await pullDown();
  await screen.findByRole('heading', { name: 'Last Five' });

  await press('LEVEL CARDS');
  await press(/^ROSTER LEVEL 1, /);
  await screen.findByText('But why?');
  await press('Close');
  const card = roster.slots[0]?.card;
  if (card) card.level = 5;
  await pullDown();
  await screen.findByText('MAX LEVEL');

  await connection.dev('fault', { path: 'ultimate-team/rosters', kind: 'refuse' });
  await settle(() => queryClient.resetQueries({ queryKey: userRostersKey() }));
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('MAX LEVEL');
});

test.each<[what: string, fault: object, isPaid: boolean, toast: RegExp]>([
  ['the response is lost', { kind: 'lose' }, true, /upgraded to level 2!$/],
  ['the service is down', { status: 503, error: 'Closed.' }, false, /Closed/],
])(
  'a new level is paid for at most once if %s, and shows on all screens',
  async (_, fault, isPaid, toast) => {
    const { connection, store, roster, coins, toasts } = await openEditor('First Five');
    const card = roster.slots[0]?.card;
    const before = coins();
    await press('LEVEL CARDS');
    await screen.findByText('ROSTER LEVEL 1');
    const template = connection.world.catalogue.cardTemplate(card?.cardTemplateId ?? 0);
    await press(`Level up ${template.title}`);
    await connection.dev('fault', { path: 'cards/upgrade-level', times: 1, ...fault });
    await press('UPGRADE');
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(toast)]));
    expect([card?.level, coins() < before]).toEqual(isPaid ? [2, true] : [1, false]);
    if (!isPaid) {
      skipCooldown();
      await press('UPGRADE');
      await waitFor(() => expect(card?.level).toBe(2));
    }

    await waitFor(() => expect(screen.queryByText('LEVEL CARD')).toBeNull());
    await waitFor(() => expect(store.getState().auth.funds?.silvercoins).toBe(coins()));
    await screen.findByRole('button', { name: `Levelling ${template.title}`, disabled: true });
    await press('Back');
    // The editor below has been refetched too, and shows the effect of the new level.
    const slot = await screen.findByRole('button', { name: /^Rifler, / });
    expect(within(slot).getByText('Upgrading')).toBeTruthy();
    expect(screen.getAllByText('CARD LEVEL')).toHaveLength(2);
  },
);

test('if the user has too few silver coins, a level costs nuvcoins', async () => {
  const { connection, roster, user, coins } = await openEditor('First Five');
  const { funds, catalogue } = connection.world;
  const card = roster.slots[0]?.card;
  const template = catalogue.cardTemplate(card?.cardTemplateId ?? 0);
  await settle(() => funds.change(user.id, { silvercoins: -coins() }, 'Spent'));
  const before = funds.of(user.id).deruduvi;
  await press('LEVEL CARDS');
  await press(`Level up ${template.title}`);
  await press('UPGRADE');
  await waitFor(() => expect(card?.level).toBe(2));
  expect(before - funds.of(user.id).deruduvi).toBe(template.level?.costs.deruduvi?.['2']);
});
