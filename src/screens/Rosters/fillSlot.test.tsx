import { rosterBook, shownRoster } from '@service/domains/rosters/book';
import { screen, waitFor } from '@testing-library/react-native';
import type { UltimateTeamRole } from '@/data/records';
import { dismissModal, screen as shown } from '@/navigation/navigator';
import { openModal } from '@/navigation/open';
import { openRosters, selectRosterCard } from '@/routes/rosters';
import { holdNextAnswer } from '@/testing/holdNextAnswer';
import { openApp, press, pullDown, settle, shownScreen, turnTo } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/** Opens the user's copies of one card, to choose one for a slot of the incomplete roster. */
async function openCopies(role: Pick<UltimateTeamRole, 'id' | 'name'>) {
  const { connection, toasts, user } = await openApp(() => undefined);
  const { world } = connection;
  const record = [...rosterBook(world).values()].find(({ name }) => name === 'Next Season');
  const copies = world.items.cards.of(user.id).filter(({ status, cardTemplateId }, place, all) => {
    const hasTwin = all[place + 1]?.cardTemplateId === cardTemplateId && all[place + 1]?.status === status;
    return status === 'available' && hasTwin && world.catalogue.cardTemplate(cardTemplateId).player;
  });
  const template = copies[0] && world.items.template(copies[0].cardTemplateId, user.id);
  if (!record || !template) throw new Error('Nothing to choose from');
  const roster = shownRoster(world, record);

  const editor = shown('nuvra.screens.rosters.CreateRoster', { roster }, { id: 'editor' });
  await settle(() => openModal(editor));
  const rosterData = { editorId: 'editor', roster, role: { ...role, categoryId: 1, images: [] } };
  await settle(() => selectRosterCard('editor', { rosterData, template, season: '2022' }));
  await screen.findByText('CHOOSE A CARD');
  return {
    connection,
    ownRole: template.player?.playerRoleId,
    slots: () => record.slots.map(({ roleId, isFlex }) => `${roleId}${isFlex ? ' flex' : ''}`),
    toasts,
  };
}

const COPY = /, [A-Z]?\d+(\/\d+)?$/;

async function pressFirstCopy() {
  skipCooldown();
  await press(COPY, 0);
}

const SUPPORT = { id: 3, name: 'Support' };
const BEFORE = ['1', '2', '4'];

test.each<[what: string, fault: object, reason: RegExp | undefined]>([
  ['the response is lost', { kind: 'lose' }, undefined],
  ['the first attempt fails', { status: 503, error: 'Closed.' }, /Closed/],
])('a copy fills the slot even if %s, and the editor shows the effect', async (_, fault, reason) => {
  const { connection, slots, toasts } = await openCopies(SUPPORT);
  await pressFirstCopy();
  await connection.dev('fault', { path: 'ultimate-team/rosters/*', times: 1, ...fault });
  await press('ADD TO ROSTER');
  if (reason) {
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching(reason)]));
    expect(slots()).toEqual(BEFORE);
    skipCooldown();
    await press('ADD TO ROSTER');
  }
  await screen.findByText(/^\+\$\d/);
  expect(screen.queryByRole('button', { name: 'Support, empty' })).toBeNull();
  expect(slots()).toEqual([...BEFORE, '3']);
  expect(toasts().at(-1)).toMatch(/^Card added to roster/);
});

test('the user must deselect a copy before choosing another; in the flexible slot, the card keeps its own role', async () => {
  const { slots, ownRole } = await openCopies({ id: 0, name: 'Flex' });
  // The list renders some copies a little later, so don't rely on their exact number.
  const copies = () => screen.getAllByRole('button', { name: COPY }).length;
  expect(copies()).toBeGreaterThan(1);
  await pressFirstCopy();
  expect(copies()).toBe(1);
  await pressFirstCopy();
  expect(copies()).toBeGreaterThan(1);
  expect(screen.getByRole('button', { name: 'CHOOSE A CARD' })).toBeDisabled();
  await pressFirstCopy();
  await press('ADD TO ROSTER');
  await waitFor(() => expect(slots()).toEqual([...BEFORE, `${ownRole} flex`]));
});

test('if the user opens another screen while a card is being added, that screen stays open', async () => {
  const { toasts, slots } = await openCopies(SUPPORT);
  await pressFirstCopy();
  const respond = holdNextAnswer('/cards');
  await press('ADD TO ROSTER');
  await waitFor(() => expect(slots()).toHaveLength(4));
  await press('Back');
  await press('MATCH HISTORY');
  await settle(respond);
  await waitFor(() => expect(toasts().at(-1)).toMatch(/^Card added to roster/));
  expect(shownScreen().name).toBe('nuvra.screens.rosters.RosterMatchHistory');
});

test('pulling down loads a card template that couldn’t be loaded before', async () => {
  const { connection, user } = await openApp(() => undefined);
  const { catalogue, items } = connection.world;
  const season = '2022';
  const ofSeason = catalogue.cardTemplates.filter(({ properties }) => properties?.season === season);
  const designsOf = (id: number) => ofSeason.filter((template) => template.player?.id === id);
  const player = catalogue.players.find(({ id }) => designsOf(id).length > 1);
  const [record] = rosterBook(connection.world).values();
  if (!player || !record) throw new Error('Nothing to choose from');
  const designs = designsOf(player.id);
  for (const { id } of designs) items.mintCard(id, user.id);

  // Fails the request for all templates, and then one of the smaller requests that replace it.
  await connection.dev('fault', { path: 'card-template', times: 2 });
  const role = { ...SUPPORT, categoryId: 1, images: [] };
  const rosterData = { editorId: 'editor', roster: shownRoster(connection.world, record), role };
  const picker = { rosterData, player, role, season };
  await settle(() => openModal(shown('nuvra.screens.rosters.SelectRosterTemplate', picker)));
  const shownDesigns = () => screen.queryAllByRole('button', { name: new RegExp(player.handle) }).length;
  await waitFor(() => expect(shownDesigns()).toBe(designs.length - 1));
  await pullDown();
  await waitFor(() => expect(shownDesigns()).toBe(designs.length));
});

/** Presses an empty slot of the incomplete roster, and opens the tab with the players of the 2022 season. */
async function choosePlayer(change: (started: Awaited<ReturnType<typeof openApp>>) => unknown) {
  const started = await openApp(() => undefined);
  await change(started);
  await settle(openRosters);
  await press('Edit Next Season');
  await press('Support, empty');
  await turnTo('2022 Season');
  return started;
}

test('the user can go from an empty slot to the copies of a card, and back step by step', async () => {
  await choosePlayer(() => undefined);
  await screen.findAllByText('OVR RANGE');
  await press('Rating');
  expect(screen.getByRole('button', { name: 'Rating' })).toBeSelected();
  await press(/OVR RANGE/, 0);
  await screen.findByText('MAP AFFILIATION');
  await press(/, (Common|Uncommon)/, 0);
  await screen.findByText('CHOOSE A CARD');
  await press('Back');
  await screen.findByText('MAP AFFILIATION');
  await press('Back');
  await screen.findAllByText('OVR RANGE');
  await press('Back');
  await screen.findByRole('heading', { name: 'Next Season' });
});

test('if none of the user’s players can join a roster, the screen says so, and doesn’t offer packs', async () => {
  await choosePlayer(({ connection }) => {
    for (const player of connection.world.catalogue.players) player.maxSalary = 0;
  });
  await screen.findByText(/^None of your players in this role can join/);
  expect(screen.queryByText('OPEN PACK STORE')).toBeNull();
});

test('a user without players for a slot is offered packs, and pulling down refetches them', async () => {
  const { connection } = await choosePlayer(async ({ connection, user }) => {
    const { cards } = connection.world.items;
    for (const card of cards.of(user.id)) cards.remove(card);
    await connection.dev('fault', { path: 'packs', kind: 'refuse' });
  });
  await screen.findByText('We couldn’t load this.');
  await connection.dev('clear-faults');
  await press('TRY AGAIN');
  await screen.findByText('Wheel Pack');
  expect(screen.getByText('Season 2022 Pack')).toBeTruthy();
  expect(screen.queryByText('Workshop Pack')).toBeNull();

  connection.calls.length = 0;
  await pullDown();
  for (const address of ['players/roles', 'GET packs?']) {
    await waitFor(() => expect(connection.calls.join()).toContain(address));
  }

  await press(/^Season 2022 Pack/);
  expect(shownScreen()).toMatchObject({ name: 'nuvra.packs.screens.viewPack' });
  await settle(() => dismissModal(shownScreen().key));
  await press('OPEN PACK STORE');
  expect(shownScreen().name).toBe('nuvra.packs.screens.home');
});
