import { placeholder } from '@/components/shell/PlaceholderScreen/placeholder';
import type { SectionRecord } from '@/core/registry/types';

export const tradeSection: SectionRecord = {
  name: 'trade',
  screens: {
    Chat: { path: 'nuvra.trade.screens.chat', load: placeholder('Chat') },
    ConfirmAcceptTrade: {
      path: 'nuvra.screens.market.ConfirmAcceptTrade',
      load: placeholder('Accept Trade'),
    },
    ConfirmDeclineTrade: {
      path: 'nuvra.screens.market.ConfirmDeclineTrade',
      load: placeholder('Decline Trade'),
    },
    ConfirmWithdrawTrade: {
      path: 'nuvra.screens.market.ConfirmWithdrawTrade',
      load: placeholder('Withdraw Trade'),
    },
    CreateTrade: { path: 'nuvra.trade.screens.CreateTrade', load: placeholder('Create Trade') },
    Home: { path: 'nuvra.trade.screens.home', load: placeholder('Trades', { isRoot: true }) },
    MyTrades: { path: 'nuvra.screens.trades.mytrades', load: placeholder('My Trades') },
    SelectCollection: {
      path: 'nuvra.collection.screens.SelectCollection',
      load: () => import('./SelectCollection'),
    },
    SelectCollectionSet: {
      path: 'nuvra.collection.screens.trade.SelectCollectionSet',
      load: async () => ({ default: (await import('@/screens/Collection/shared')).NewCollectionSet }),
    },
    SelectCard: { path: 'nuvra.trade.screens.SelectCard', load: placeholder('Select Card') },
    SelectCardStack: { path: 'nuvra.trade.screens.SelectCardStack', load: placeholder('Select Card Stack') },
    SelectCategory: { path: 'nuvra.trade.screens.SelectCategory', load: placeholder('Select Category') },
    SelectPack: { path: 'nuvra.trade.screens.SelectPack', load: placeholder('Select Pack') },
    ViewTrade: { path: 'nuvra.trade.screens.ViewTrade', load: placeholder('Trade') },
    ViewTransferRequest: {
      path: 'nuvra.trade.screens.ViewTransferRequest',
      load: placeholder('Transfer Request'),
    },
  },
};
