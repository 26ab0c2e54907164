import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';
import { homeSlice } from './Home/slice';

export const homeSection: SectionRecord = {
  name: 'home',
  screens: {
    Home: {
      path: 'nuvra.home.screens.home',
      load: placeholder('Home', { isRoot: true }),
      reducer: homeSlice.reducer,
    },
    MyTrades: { path: 'nuvra.screens.trades.mytrades', load: placeholder('My Trades') },
    SpinnerModal: { path: 'nuvra.screens.Home.SpinnerModal', load: placeholder('Spinner') },
    SpinnerPrize: { path: 'nuvra.screens.Home.SpinnerPrize', load: placeholder('Spinner Prize') },
    NotificationPopUp: {
      path: 'nuvra.home.screens.NotificationPopUp',
      load: placeholder('Notification Pop Up'),
    },
    ContentCalendar: { path: 'nuvra.screens.Home.ContentCalendar', load: placeholder('Content Calendar') },
    Article: { path: 'nuvra.screens.Home.Article', load: placeholder('Article') },
  },
};
