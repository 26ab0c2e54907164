import type { Domain } from '../Domain';
import { account } from './account';
import { alerts } from './alerts';
import { badges } from './badges';
import { calendar } from './calendar';
import { cardPages } from './cardPages';
import { cards } from './cards/cards';
import { qrCodes } from './cards/qrCodes';
import { catalogue } from './catalogue';
import { categories } from './categories';
import { cdn } from './cdn';
import { chat } from './chat';
import { circuits } from './circuits/circuits';
import { collections } from './collections';
import { crafting } from './crafting/crafting';
import { gameBoards } from './game/boards';
import { nextWinner } from './game/nextWinner';
import { pve } from './game/pve';
import { pvp } from './game/pvp';
import { replays } from './game/replays';
import { rivalPlays } from './game/rivalBot';
import { largeCollection } from './largeCollection';
import { leaderboards } from './leaderboards';
import { market } from './market/market';
import { ownedItems } from './ownedItems';
import { packs } from './packs/packs';
import { pages } from './pages';
import { people } from './people';
import { pictureBook } from './pictureBook';
import { quests } from './quests/quests';
import { rosters } from './rosters/rosters';
import { secondUser } from './secondUser';
import { session } from './session/session';
import { settings } from './settings';
import { showcase } from './showcase';
import { spinner } from './spinner/spinner';
import { store } from './store';
import { support } from './support';
import { trades } from './trades/trades';

/** If a request matches paths of two domains, the first one in this list handles it. */
export const DOMAINS: Domain[] = [
  session,
  account,
  settings,
  categories,
  alerts,
  spinner,
  store,
  catalogue,
  collections,
  largeCollection,
  ownedItems,
  packs,
  rosters,
  cards,
  circuits,
  pve,
  pvp,
  gameBoards,
  nextWinner,
  replays,
  rivalPlays,
  market,
  trades,
  chat,
  qrCodes,
  leaderboards,
  people,
  badges,
  showcase,
  secondUser,
  crafting,
  calendar,
  quests,
  cdn,
  cardPages,
  pictureBook,
  pages,
  support,
];
