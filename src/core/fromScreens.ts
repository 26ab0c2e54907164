import type { AppAction } from '@/network/types';
import type { SeasonValue } from './app/slice';
import type { Session } from './session/slice';

/** What the core needs of the screens above it. The entry hands it down once, before the app starts. */
interface FromScreens {
  /** Opens the live events and asks for what the Home tab shows first. */
  preloadHomeData: (
    session: Pick<Session, 'jwt' | 'user'> & { category: number; season: SeasonValue | undefined },
  ) => AppAction;
  /** The service is back: asks again for what the first screens show. */
  reloadHomeData: () => AppAction;
}

const nothing = (): AppAction => ({ type: 'NOOP', payload: 'nothing handed down' });

export const fromScreens: FromScreens = { preloadHomeData: nothing, reloadHomeData: nothing };
