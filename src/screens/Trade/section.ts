import { sendEvent } from '@/core/analytics/sendEvent';
import type { SectionRecord } from '@/core/registry/types';
import { tradeChat } from './Chat/slice';
import { createTradeSlice } from './CreateTrade/slice';
import { tradesSlice } from './Home/slice';
import { viewTradeSlice } from './ViewTrade/slice';
import { viewTransferRequestSlice } from './ViewTransferRequest/slice';

export const tradeSection: SectionRecord = {
  name: 'trade',
  screens: {
    Chat: { path: 'nuvra.trade.screens.chat', load: () => import('./Chat'), reducer: tradeChat.reducer },
    ConfirmAcceptTrade: {
      path: 'nuvra.screens.market.ConfirmAcceptTrade',
      load: () => import('./ConfirmAcceptTrade'),
    },
    ConfirmDeclineTrade: {
      path: 'nuvra.screens.market.ConfirmDeclineTrade',
      load: () => import('./ConfirmDeclineTrade'),
    },
    ConfirmWithdrawTrade: {
      path: 'nuvra.screens.market.ConfirmWithdrawTrade',
      load: () => import('./ConfirmWithdrawTrade'),
    },
    CreateTrade: {
      path: 'nuvra.trade.screens.CreateTrade',
      load: () => import('./CreateTrade'),
      reducer: createTradeSlice.reducer,
    },
    Home: {
      path: 'nuvra.trade.screens.home',
      load: () => import('./Home'),
      reducer: tradesSlice.reducer,
      onScreenVisibility: () => sendEvent('View Card Transfer screen'),
    },
    MyTrades: {
      path: 'nuvra.screens.trades.mytrades',
      load: () => import('./MyTrades'),
      reducer: tradesSlice.reducer,
    },
    SelectCollection: {
      path: 'nuvra.collection.screens.SelectCollection',
      load: () => import('./SelectCollection'),
    },
    SelectCollectionSet: {
      path: 'nuvra.collection.screens.trade.SelectCollectionSet',
      load: () => import('./SelectCollectionSet'),
    },
    SelectCard: { path: 'nuvra.trade.screens.SelectCard', load: () => import('./SelectCard') },
    SelectCardStack: { path: 'nuvra.trade.screens.SelectCardStack', load: () => import('./SelectCardStack') },
    SelectCategory: { path: 'nuvra.trade.screens.SelectCategory', load: () => import('./SelectCategory') },
    SelectPack: { path: 'nuvra.trade.screens.SelectPack', load: () => import('./SelectPack') },
    ViewTrade: {
      path: 'nuvra.trade.screens.ViewTrade',
      load: () => import('./ViewTrade'),
      reducer: viewTradeSlice.reducer,
    },
    ViewTransferRequest: {
      path: 'nuvra.trade.screens.ViewTransferRequest',
      load: () => import('./ViewTransferRequest'),
      reducer: viewTransferRequestSlice.reducer,
    },
  },
};
