import type { AppAction } from '@/network/types';
import type { Session } from './session/slice';
import { noopAction } from './slices/helpers';

/** What the core needs of the screens above it, handed down before the app starts. */
interface FromScreens {
  /** Opens the live events and asks for what the Home tab shows first. */
  preloadHomeData: (session: Pick<Session, 'jwt'>) => AppAction;
  /** The service is back: asks again for what the first screens show. */
  reloadHomeData: () => AppAction;
  /** Somebody may have challenged the user to a match. */
  reloadOpenChallenges: () => AppAction;
  /** The `preload` of every section. */
  preloadSections: () => AppAction;
}

const nothing = () => noopAction('nothing handed down');

export const fromScreens: FromScreens = {
  preloadHomeData: nothing,
  reloadHomeData: nothing,
  reloadOpenChallenges: nothing,
  preloadSections: nothing,
};
