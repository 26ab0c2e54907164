import { createContext } from 'react';
import type { Showing } from './showings';

/** Tells `useBack` and `useIsShown` which screen calls them. */
export const ScreenContext = createContext<{ showing: Showing; isShown: boolean } | undefined>(undefined);
