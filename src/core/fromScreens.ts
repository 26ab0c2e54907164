import type { AppAction } from '@/network/types';
import type { Session } from './session/slice';
import { noopAction } from './slices/helpers';

/** Functions that the core needs from the screens, a higher layer. Injected at startup. */
interface FromScreens {
  /** Connects to the live events, and loads data for the first screens. */
  preloadHomeData: (session: Pick<Session, 'jwt'>) => AppAction;
  /** Called when the service is back after an outage. */
  reloadHomeData: () => AppAction;
  /** Called when another user may have challenged the signed-in user to a match. */
  reloadOpenChallenges: () => AppAction;
  /** Runs the `preload` of every section. */
  preloadSections: () => AppAction;
}

const notInjected = () => noopAction('not injected');

export const fromScreens: FromScreens = {
  preloadHomeData: notInjected,
  reloadHomeData: notInjected,
  reloadOpenChallenges: notInjected,
  preloadSections: notInjected,
};
