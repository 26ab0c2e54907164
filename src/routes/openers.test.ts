/*
 * Checks what the route functions open, without showing anything. The three navigator functions
 * that put a screen up are mocks, while the rest of the navigator stays real, so the tests see the
 * layouts that the real code builds. `opened` reads the one recorded call and clears the mocks, so
 * a test must read each screen before it triggers the next. Flows with several steps are played
 * through by calling the `onConfirm` prop of each screen in turn.
 */
import type { PackTemplate, PveRoster, UltimateTeamRoster } from '@/data/records';
import { push, showModal, showOverlay } from '@/navigation/navigator';
import type { ScreenLayout } from '@/navigation/types';
import { showAlert } from '@/platform/alert';
import { openCollection, viewCollectionGroup } from './collection';
import { openFundsModal } from './funds';
import { viewMarketListingsForTemplate } from './market';
import { newPveBattleModal, sendPvpChallenge, sendPvpChallengeModal } from './matches';
import { confirmBuyPack, pushOpenPack, viewStorePack } from './packs';

// Jest moves this call above the imports, so the route files already get the mocks when they load.
// `requireActual` keeps the other exports, such as `screen`, working.
jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  push: jest.fn(),
  showModal: jest.fn(),
  showOverlay: jest.fn(),
}));
jest.mock('@/platform/alert');

beforeEach(jest.clearAllMocks);

/** Returns the screen that has just been opened, and the way it was opened. */
function opened(): ScreenLayout & { way: string; props: Record<string, unknown> } {
  // Each function takes its screen in a different form: `push` as the second argument, `showModal`
  // as the first of `screens`, `showOverlay` under `screen`. All are brought to one shape, with
  // `way` being, for example, `onto root`.
  const calls = [
    ...jest.mocked(push).mock.calls.map(([from, screen]) => ({ way: `onto ${from}`, screen })),
    ...jest.mocked(showModal).mock.calls.map(([modal]) => ({ way: 'modal', screen: modal.screens[0] })),
    ...jest.mocked(showOverlay).mock.calls.map(([{ screen }]) => ({ way: 'overlay', screen })),
  ];
  // Clears the record for the next step; `calls` is already a copy. The length check then fails if
  // nothing was opened, and also if two screens were.
  jest.clearAllMocks();
  expect(calls).toHaveLength(1);
  const { way, screen } = calls[0] ?? {};
  // `toHaveLength` doesn't narrow types, so this check tells TypeScript that both values exist.
  if (!way || !screen) throw new Error('Nothing was opened');
  return { ...screen, way, props: { ...screen.props } };
}
const expectNothingOpened = () => {
  expect([push, showModal, showOverlay].every((open) => jest.mocked(open).mock.calls.length === 0)).toBe(
    true,
  );
};

/**
 * The cast hides the missing fields: a test must pass each further field that the code under test
 * reads.
 */
const pack = (fields: Partial<PackTemplate>) => ({ id: 7, name: 'Gold Pack', ...fields }) as PackTemplate;

describe('packs', () => {
  test('a pack that is only on the prize wheel opens the wheel, and any other opens its page', () => {
    viewStorePack(7, pack({ acquireType: ['spinner'] }));
    expect(opened()).toMatchObject({ name: 'nuvra.screens.Home.SpinnerModal', props: { hideBack: true } });

    // With two entries in `acquireType`, the check for a single `spinner` fails and the ID 7 leads
    // to the page.
    viewStorePack(7, pack({ acquireType: ['spinner', 'store'] }));
    expect(opened()).toMatchObject({
      name: 'nuvra.packs.screens.viewPack',
      props: { packTemplateId: 7 },
      options: { topBar: { title: 'Gold Pack', rightButtons: [{ id: 'viewPackModal' }] } },
    });
  });

  test('a link without the pack’s data opens the page, and one without a valid id shows an alert', () => {
    viewStorePack(7);
    expect(opened()).toMatchObject({ props: { packTemplateId: 7 }, options: { topBar: { title: 'Pack' } } });

    // `NaN` is falsy, so it falls through to the alert, as 0 or a missing ID would.
    viewStorePack(Number.NaN);
    expectNothingOpened();
    expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Pack not found' }));
  });

  test('buying and opening do nothing without a pack', () => {
    confirmBuyPack({});
    pushOpenPack('root', []);
    expectNothingOpened();

    const owned = { id: 1, packTemplateId: 7, packTemplate: pack({}) };
    // The title is built from the length of the array, so three entries give `1/3`, even if they
    // are the same pack.
    pushOpenPack('root', [owned, owned, owned]);
    expect(opened()).toMatchObject({ way: 'onto root', options: { topBar: { title: '1/3' } } });
  });
});

// Every plain object inherits `toString`, so that row catches a lookup that takes inherited keys
// for tabs.
test.each([
  ['boosts', 3],
  ['coins', 1],
  ['toString', 1],
  [undefined, 1],
])('for the tab name "%s", the shop opens tab %d', (tab, activeTab) => {
  openFundsModal(tab);
  expect(opened().props).toEqual({ activeTab });
});

// The first two rows vary the type with a usable ID, the last two vary the ID.
test.each([
  ['stickers', 12],
  ['Card', 12],
  ['sticker', 0],
  ['sticker', Number.NaN],
])('a market link with the type "%s" and the id %d opens nothing', (type, id) => {
  viewMarketListingsForTemplate(type, id);
  expectNothingOpened();
});

describe('collections', () => {
  test('open in the library, or as an item picker for a trade', () => {
    openCollection({ collectionId: 7 });
    expect(opened()).toMatchObject({
      way: 'onto nuvra.collection.screens.newHome',
      name: 'nuvra.collection.screens.ViewCollection',
      options: { hidesBottomTabs: true },
    });

    // `direction` alone doesn't make it a picker; only the next call, which adds `backToTrade`,
    // opens `SelectCard`.
    openCollection({ collectionId: 7, componentId: 'set', direction: 'in' });
    expect(opened().name).toBe('nuvra.collection.screens.ViewCollection');

    const backToTrade = () => undefined;
    openCollection({ collectionId: 7, componentId: 'set', direction: 'in', backToTrade });
    expect(opened()).toMatchObject({
      way: 'onto set',
      name: 'nuvra.trade.screens.SelectCard',
      props: { collectionId: 7, direction: 'in', backToTrade },
    });
  });

  test('the title of a group is its key, except for "Top Frags"', () => {
    viewCollectionGroup({ type: 'Limited Editions' });
    expect(opened().options.topBar?.title).toBe('LIMITED EDITIONS');
    viewCollectionGroup({});
    expect(opened().options.topBar?.title).toBe('OTHER');
    viewCollectionGroup({ type: 'Top Frags' });
    expect(opened().options.topBar).toMatchObject({ title: '', drawBehind: true });
  });
});

describe('matches', () => {
  /** Simulates the user's choice on the screen that has just been opened. */
  const choose = (choice: object) => {
    // `opened` clears the mocks before `onConfirm` runs, so the screen which that call opens is
    // the only one recorded for the next step.
    const { props } = opened();
    if (typeof props.onConfirm !== 'function') throw new Error('No choice to make here');
    props.onConfirm(choice);
  };
  const theirs = { id: 90 } as UltimateTeamRoster;
  const rival = { id: 5, username: 'rival', avatar: '' };

  // The last column is the expected `rootComponentId`: the search's own ID when the challenge
  // starts there, but the ID of the last screen, `bans`, when it starts from a profile.
  test.each([
    ['from a search', () => sendPvpChallenge('search', rival), 'search'],
    ['from a profile', () => sendPvpChallengeModal(rival), 'bans'],
  ])('a challenge %s closes the right modal once sent', (_, start, rootComponentId) => {
    start();
    choose({ componentId: 'enemy', enemyRoster: theirs });
    choose({ componentId: 'own', rosterId: 10, enemyRoster: theirs });
    choose({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2], enemyRoster: theirs });

    // The payload gathers values from several steps: 5 is the rival's ID, 10 the user's own
    // roster, 90 the ID of `theirs`, and the banned maps come from the last choice.
    expect(opened()).toMatchObject({
      way: 'overlay',
      name: 'nuvra.screens.market.ConfirmSendChallenge',
      props: {
        enemyPlayer: rival,
        challengePayload: { userId: 5, rosterId: 10, enemyRosterId: 90, bannedMapIds: [1, 2] },
        rootComponentId,
      },
    });
  });

  test('a match against the computer passes the banned maps to the caller', () => {
    const onConfirm = jest.fn();
    // The opponent's roster is given at the start, so there is no step for choosing it.
    newPveBattleModal({ id: 90 } as PveRoster, onConfirm);
    choose({ componentId: 'own', rosterId: 10 });
    choose({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2] });

    // `choose` also clears `onConfirm`, but before each choice, so the call made by the last
    // choice is still recorded.
    expectNothingOpened();
    expect(onConfirm).toHaveBeenCalledWith({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2] });
  });
});
