import type { SectionRecord } from '@/core/registry/types';
import { achievementsSection } from './Achievements/section';
import { authSection } from './Auth/section';
import { blockchainSection } from './Blockchain/section';
import { collectionSection } from './Collection/section';
import { craftingSection } from './Crafting/section';
import { devSection } from './Dev/section';
import { filterSection } from './Filters/section';
import { fullscreenSection } from './Fullscreen/section';
import { fundsSection } from './Funds/section';
import { gameSection } from './Game/section';
import { homeSection } from './Home/section';
import { leaderboardSection } from './Leaderboard/section';
import { marketSection } from './Market/section';
import { navSection } from './Nav/section';
import { packsSection } from './Packs/section';
import { profileSection } from './Profile/section';
import { rostersSection } from './Rosters/section';
import { tradeSection } from './Trade/section';

/**
 * Every section of the app. If two register the same screen, the later one wins.
 *
 * All of this loads at startup, with everything that it imports. A module that two or more screens import is also part
 * of the browser's first download.
 */
export const sections: SectionRecord[] = [
  authSection,
  achievementsSection,
  blockchainSection,
  collectionSection,
  craftingSection,
  filterSection,
  fullscreenSection,
  homeSection,
  leaderboardSection,
  marketSection,
  navSection,
  packsSection,
  fundsSection,
  profileSection,
  tradeSection,
  gameSection,
  rostersSection,
  devSection,
];
