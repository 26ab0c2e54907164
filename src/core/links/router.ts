/*
 * Takes a link apart and opens the screen that it names. `handleDeeplink` first closes what could
 * cover that screen, then handles 'qr' and 'user' links itself and gives the others to
 * `handleNormalLinks`. That function switches the category if needed, selects the section's tab if
 * the link ends there, and runs the section's entry in `ROUTES`. The order matters: a category
 * switch can replace the tabs, so it must come before anything is opened on them.
 */
import { setCategory } from '@/core/app/operations';
import { changeTabs } from '@/core/roots';
import { MAIN_TABS } from '@/core/roots/tabs';
import { noopAction } from '@/core/slices/helpers';
import type { Circuit } from '@/data/records';
import { dismissAllModals, dismissBlockingOverlays, popToRoot, setDrawerOpen } from '@/navigation/navigator';
import { apiRequest } from '@/network/apiRequest';
import type { AppAction, Dispatch, Thunk } from '@/network/types';
import { logInfo } from '@/platform/log';
import { openAchievements } from '@/routes/achievements';
import { openCollection } from '@/routes/collection';
import { openFundsModal } from '@/routes/funds';
import {
  openChat,
  openCircuit,
  openPve,
  openPvpChallenges,
  openPvpOpenBattles,
  PVE_BATTLES,
} from '@/routes/game';
import { openSpinner } from '@/routes/home';
import { openGlobalLeaderboard } from '@/routes/leaderboard';
import { isValidMarketType, viewMarketListingsForTemplate } from '@/routes/market';
import { openRedeemCard, openUserSearch } from '@/routes/nav';
import { viewOwnedPacks, viewStorePack } from '@/routes/packs';
import { openRosters } from '@/routes/rosters';
import { openTradeDetails } from '@/routes/trade';
import { switchTab } from './switchTab';

const SCHEME = 'nuvra://';

/**
 * A `Map` finds only its own entries. In a plain object, a label such as 'toString' would find an
 * inherited function.
 */
const CATEGORY_LABEL_MAP = new Map([
  ['csgo', 1],
  ['streamers', 2],
]);

interface LinkTarget {
  /** The parts of the link after the section. */
  parts: string[];
  /** Absent if the link names no known category. */
  category: number | undefined;
  dispatch: Dispatch;
}

/**
 * Returns undefined for everything but positive integers: a missing part gives NaN and an empty
 * one 0. A result is therefore never 0, and callers can simply test whether it is truthy.
 */
function idOf(part: string | undefined): number | undefined {
  const id = Number(part);
  return Number.isInteger(id) && id > 0 ? id : undefined;
}

const fetchAndOpenCircuit = (circuitId: number): AppAction =>
  apiRequest<{ circuit: Circuit }>({
    url: `ultimate-team/circuits/${circuitId}`,
    onSuccess: ({ circuit }) => {
      // Opens above the battles, and not at all if the user has left them while the circuit was
      // loading.
      openCircuit(PVE_BATTLES, circuit);
      return undefined;
    },
  });

function openGame({ parts: [mode, detail, id], category, dispatch }: LinkTarget): void {
  // Undefined in a category without this tab. Rosters, challenges and open battles open without
  // it, but the chat and the battles are pushed onto the tab and need it.
  const gameTab = switchTab('game', category);
  if (mode === 'rosters') openRosters();
  else if (mode === 'challenges') openPvpChallenges();
  else if (mode === 'open-battles') openPvpOpenBattles();
  else if (gameTab && mode === 'pvp') openChat(gameTab);
  else if (gameTab && mode === 'pve') {
    openPve(gameTab);
    const circuitId = detail === 'circuit' ? idOf(id) : undefined;
    // For 'game/pve/circuit/1', the parts are 'pve', 'circuit' and '1'. The battles are already
    // open while circuit 1 loads.
    if (circuitId) dispatch(fetchAndOpenCircuit(circuitId));
  }
}

/** What a link to each section opens. If the link ends with the section's name, its tab (if any) is selected too. */
const ROUTES = new Map<string, (target: LinkTarget) => void>([
  ['funds', ({ parts: [tab] }) => openFundsModal(tab)],
  ['game', openGame],
  [
    'packs',
    ({ parts: [which] }) => {
      const id = idOf(which);
      if (which === 'owned') viewOwnedPacks();
      else if (id) viewStorePack(id);
    },
  ],
  [
    'market',
    ({ parts: [type = '', template] }) => {
      const id = idOf(template);
      // Both parts must be valid: 'market/card' lacks the id and 'market/coin/4' has an unknown
      // type, so neither opens anything.
      if (id && isValidMarketType(type)) viewMarketListingsForTemplate(type, id);
    },
  ],
  [
    'trades',
    ({ parts: [trade] }) => {
      const id = idOf(trade);
      if (id) openTradeDetails(id);
    },
  ],
  [
    'collections',
    ({ parts: [collection], category }) => {
      const collectionId = idOf(collection);
      // Checked before the tab is switched, so that 'collections/0' leaves the user on the current
      // tab.
      if (!collectionId) return;
      switchTab('collections', category);
      openCollection({ collectionId });
    },
  ],
  [
    'spinner',
    ({ category }) => {
      // The spinner is pushed onto the home screen, so its tab must be selected first.
      switchTab('home', category);
      openSpinner();
    },
  ],
  [
    'achievements',
    ({ category }) => {
      switchTab('home', category);
      openAchievements();
    },
  ],
  ['leaderboards', () => openGlobalLeaderboard(MAIN_TABS)],
  ['user', ({ parts: [name] }) => openUserSearch(name)],
]);

function showTab(section: string, category: number | undefined): void {
  const tab = switchTab(section, category);
  // Closes the screens that were left open on the tab, so that the link shows the section's first
  // screen. Sections without a tab, such as 'funds', have nothing to close.
  if (tab) popToRoot(tab);
}

const categoryIdForLabel = (label: string) => CATEGORY_LABEL_MAP.get(label);

function switchCategory(label: string, season: string | undefined): AppAction {
  const category = categoryIdForLabel(label);
  // An unknown label keeps the current category, but the caller still opens the section.
  if (!category) return noopAction('Not a recognised category');
  logInfo(`Setting category to ${category}:${label} - ${season}`);
  return enterCategory(category, season);
}

/** Switches to a category. Also replaces the tabs, because they may show screens of the previous one. */
const enterCategory =
  (categoryId: number, season: string | undefined): Thunk =>
  (dispatch, getState) => {
    // Read before `setCategory` changes the category. Afterwards, the comparison below would find
    // no difference and the old tabs would stay.
    const { app, auth } = getState();
    dispatch(setCategory(categoryId, season));
    if (auth.user && categoryId !== app.category) changeTabs(auth.user, { categoryId });
  };

/**
 * Handles "<category>/<season>/<section>/…". Links to a section of the current category don't change the season.
 */
function handleNormalLinks(
  [label = '', season, section, ...parts]: string[],
  dispatch: Dispatch,
  current: number,
): void {
  const category = categoryIdForLabel(label);
  if (!section || category !== current) dispatch(switchCategory(label, season));
  if (!section) return;
  if (parts.length === 0) showTab(section, category);
  // Runs after `showTab` too: a link that ends with 'funds' has no tab to select but opens its
  // modal here. Unknown sections are ignored.
  ROUTES.get(section)?.({ parts, category, dispatch });
}

const getDeeplinkParts = (url: string) => url.replace(SCHEME, '').split('/');

/** An invalid link still closes modals, dialogs and the side menu. */
export function handleDeeplink({ url }: { url?: string }, dispatch: Dispatch, current: number): void {
  if (!url) return;
  const parts = getDeeplinkParts(url);
  const [shape, detail] = parts;
  // Don't log redemption codes: anyone who has one can claim the card.
  const safeUrl = shape === 'qr' ? `${SCHEME}qr/…` : url;
  logInfo(`Deeplink recieved to "${safeUrl}"`);
  // Close everything that would cover the new screen.
  dismissBlockingOverlays();
  void dismissAllModals();
  setDrawerOpen(false);
  if (shape === 'qr') openRedeemCard(detail);
  else if (shape === 'user') openUserSearch(detail);
  else handleNormalLinks(parts, dispatch, current);
}
