import type { PackTemplate, PveRoster, UltimateTeamRoster } from '@/data/records';
import { push, showModal, showOverlay } from '@/navigation/navigator';
import type { ScreenLayout } from '@/navigation/types';
import { showAlert } from '@/platform/alert';
import { openCollection, viewCollectionGroup } from './collection';
import { openFundsModal } from './funds';
import { viewMarketListingsForTemplate } from './market';
import { newPveBattleModal, sendPvpChallenge, sendPvpChallengeModal } from './matches';
import { confirmBuyPack, pushOpenPack, viewStorePack } from './packs';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  push: jest.fn(),
  showModal: jest.fn(),
  showOverlay: jest.fn(),
}));
jest.mock('@/platform/alert');

beforeEach(jest.clearAllMocks);

/** The screen that was opened last, and how. */
function opened(): ScreenLayout & { way: string; props: Record<string, unknown> } {
  const calls = [
    ...jest.mocked(push).mock.calls.map(([from, screen]) => ({ way: `onto ${from}`, screen })),
    ...jest.mocked(showModal).mock.calls.map(([modal]) => ({ way: 'modal', screen: modal.screens[0] })),
    ...jest.mocked(showOverlay).mock.calls.map(([{ screen }]) => ({ way: 'overlay', screen })),
  ];
  jest.clearAllMocks();
  expect(calls).toHaveLength(1);
  const { way, screen } = calls[0] ?? {};
  if (!way || !screen) throw new Error('Nothing was opened');
  return { ...screen, way, props: { ...screen.props } };
}
const nothingOpened = () => {
  expect([push, showModal, showOverlay].every((open) => jest.mocked(open).mock.calls.length === 0)).toBe(
    true,
  );
};

const pack = (fields: Partial<PackTemplate>) => ({ id: 7, name: 'Gold Pack', ...fields }) as PackTemplate;

describe('packs', () => {
  test('a pack that only the wheel gives leads to the wheel, any other to its page', () => {
    viewStorePack(7, pack({ acquireType: ['spinner'] }));
    expect(opened()).toMatchObject({ name: 'nuvra.screens.Home.SpinnerModal', props: { hideBack: true } });

    viewStorePack(7, pack({ acquireType: ['spinner', 'store'] }));
    expect(opened()).toMatchObject({
      name: 'nuvra.packs.screens.viewPack',
      props: { packTemplateId: 7 },
      options: { topBar: { title: 'Gold Pack', rightButtons: [{ id: 'viewPackModal' }] } },
    });
  });

  test('a link opens a page that loads its pack, or says that there is none', () => {
    viewStorePack(7);
    expect(opened()).toMatchObject({ props: { packTemplateId: 7 }, options: { topBar: { title: 'Pack' } } });

    viewStorePack(Number.NaN);
    nothingOpened();
    expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Pack not found' }));
  });

  test('buying and opening need a pack', () => {
    confirmBuyPack({});
    pushOpenPack('root', []);
    nothingOpened();

    const owned = { id: 1, packTemplateId: 7, packTemplate: pack({}) };
    pushOpenPack('root', [owned, owned, owned]);
    expect(opened()).toMatchObject({ way: 'onto root', options: { topBar: { title: '1/3' } } });
  });
});

test.each([
  ['boosts', 3],
  ['coins', 1],
  ['toString', 1],
  [undefined, 1],
])('the shop opens for the tab "%s" with %d', (tab, activeTab) => {
  openFundsModal(tab);
  expect(opened().props).toEqual({ activeTab });
});

test.each([
  ['stickers', 12],
  ['Card', 12],
  ['sticker', 0],
  ['sticker', Number.NaN],
])('a market link to "%s" %d opens nothing', (type, id) => {
  viewMarketListingsForTemplate(type, id);
  nothingOpened();
});

describe('collections', () => {
  test('open in the library, or in the trade that is being built', () => {
    openCollection({ collectionId: 7 });
    expect(opened()).toMatchObject({
      way: 'onto nuvra.collection.screens.newHome',
      name: 'nuvra.collection.screens.ViewCollection',
      options: { hidesBottomTabs: true },
    });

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

  test('a group is titled by its key, but for one', () => {
    viewCollectionGroup({ type: 'Limited Editions' });
    expect(opened().options.topBar?.title).toBe('LIMITED EDITIONS');
    viewCollectionGroup({});
    expect(opened().options.topBar?.title).toBe('OTHER');
    viewCollectionGroup({ type: 'Top Frags' });
    expect(opened().options.topBar).toMatchObject({ title: '', drawBehind: true });
  });
});

describe('matches', () => {
  /** Does what the shown step does once its choice is made. */
  const choose = (choice: object) => {
    const { props } = opened();
    if (typeof props.onConfirm !== 'function') throw new Error('No choice to make here');
    props.onConfirm(choice);
  };
  const theirs = { id: 90 } as UltimateTeamRoster;
  const rival = { id: 5, username: 'rival', avatar: '' };

  test.each([
    ['from a search', () => sendPvpChallenge('search', rival), 'search'],
    ['from a profile', () => sendPvpChallengeModal(rival), 'bans'],
  ])('a challenge %s closes the right modal once sent', (_, start, rootComponentId) => {
    start();
    choose({ componentId: 'enemy', enemyRoster: theirs });
    choose({ componentId: 'own', rosterId: 10, enemyRoster: theirs });
    choose({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2], enemyRoster: theirs });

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

  test('a match against the service hands the bans to its caller', () => {
    const onConfirm = jest.fn();
    newPveBattleModal({ id: 90 } as PveRoster, onConfirm);
    choose({ componentId: 'own', rosterId: 10 });
    choose({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2] });

    nothingOpened();
    expect(onConfirm).toHaveBeenCalledWith({ componentId: 'bans', rosterId: 10, userBannedMapIds: [1, 2] });
  });
});
