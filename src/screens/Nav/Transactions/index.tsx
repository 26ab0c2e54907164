/*
 * Connects the paged list of transactions in the store to a list on the screen. `useSliceList`
 * supplies the props for data and loading from `transactionsList`, and this component adds only
 * the row, its key and the message for an empty list.
 */
import historyIcon from '@assets/images/icons/history_icon.png';
import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { useSliceList } from '@/core/slices/useSliceList';
import { space } from '@/theme/scale';
import { transactionsList } from './slice';
import { TransactionRow } from './TransactionRow';

export default function Transactions() {
  return (
    <PagedList
      {...useSliceList(transactionsList)}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <TransactionRow transaction={item} />}
      empty={<EmptyMessage icon={historyIcon} message="No data available." />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: space.m } });
