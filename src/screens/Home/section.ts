/*
 * Describes the Home tab's screens for the registry: their paths, how to load them and which
 * reducers they bring. Components are imported when `load` is called, but the slices are imported
 * here directly, so their reducers and the preloading thunks are available before a screen has
 * been opened.
 */
import type { SectionRecord } from '@/core/registry/types';
import { contentCalendarSlice, fetchEventsOfThisMonth } from './ContentCalendar/slice';
import { prefetchHomeBlocks } from './Home/prefetchHomeBlocks';
import { refreshHome } from './Home/refreshHome';
import { getSpinnerDetails, getSpinnerTimeForUser, homeSlice } from './Home/slice';

export const homeSection: SectionRecord = {
  name: 'home',
  screens: {
    Home: {
      path: 'nuvra.home.screens.home',
      load: () => import('./Home'),
      reducer: homeSlice.reducer,
      // Runs on visibility rather than on mount, as a screen can stay mounted while others cover
      // it.
      onScreenVisibility: (dispatch) => dispatch(refreshHome()),
    },
    SpinnerModal: { path: 'nuvra.screens.Home.SpinnerModal', load: () => import('./SpinnerModal') },
    SpinnerPrize: { path: 'nuvra.screens.Home.SpinnerPrize', load: () => import('./SpinnerPrize') },
    NotificationPopUp: {
      path: 'nuvra.home.screens.NotificationPopUp',
      load: () => import('./NotificationPopUp'),
    },
    ContentCalendar: {
      path: 'nuvra.screens.Home.ContentCalendar',
      load: () => import('./ContentCalendar'),
      reducer: contentCalendarSlice.reducer,
    },
    Article: { path: 'nuvra.screens.Home.Article', load: () => import('./Article') },
  },
  // The four are dispatched without waiting for one another. The spin history is not among them:
  // `reloadHomeData` requests it separately.
  preload: (dispatch) => {
    dispatch(getSpinnerTimeForUser());
    dispatch(getSpinnerDetails());
    dispatch(fetchEventsOfThisMonth());
    dispatch(prefetchHomeBlocks());
  },
};
