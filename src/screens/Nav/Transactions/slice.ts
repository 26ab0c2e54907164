/*
 * Keeps the user's transactions in the store and describes how to load them page by page.
 * `transactionsList` ties the parts together: it builds the request for a page, takes the items
 * and the total from the response, and stores the result through `SET_TRANSACTIONS`.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import { createScreenSlice } from '@/core/slices/createScreenSlice';
import { initialState, type ScreenSlice } from '@/core/slices/helpers';
import { NOT_LOADED, type PagedItems, pagedList } from '@/core/slices/pagedList';
import type { Transaction } from '@/data/records';

export interface TransactionsState extends ScreenSlice {
  validationMessage?: string;
  transactions: PagedItems<Transaction>;
}

/**
 * Adds this screen to the type of the app's state. It creates no state at runtime.
 */
declare module '@/core/state' {
  interface ScreenStates {
    'nav/Transactions': TransactionsState;
  }
}

const start: TransactionsState = { ...initialState, transactions: NOT_LOADED };

export const transactionsSlice = createScreenSlice({
  name: 'nuvramobile/screens/nav/Transactions',
  initialState: start,
  errorField: 'validationMessage',
  showsError: true,
  reducers: {
    // Replaces the paged list as a whole, so the payload has to contain the earlier pages too if
    // they are to stay.
    SET_TRANSACTIONS: (state, { payload }: PayloadAction<TransactionsState['transactions']>) => ({
      ...state,
      transactions: payload,
    }),
  },
});

export const transactionsList = pagedList<
  Transaction,
  { transactions?: Transaction[]; count?: number; total?: number }
>({
  slice: transactionsSlice,
  read: ({ screens }) => screens.nav.Transactions.transactions,
  set: transactionsSlice.actions.SET_TRANSACTIONS,
  request: (page) => ({ url: 'user/transactions', query: { page } }),
  itemsOf: ({ transactions, total }) => ({ items: transactions, total }),
});
