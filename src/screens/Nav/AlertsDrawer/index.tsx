/*
 * Shows the user's alerts as a paged list. The paging state comes from the slice's list, and
 * alerts whose type has no description are left out before rows are rendered.
 */
import bellIcon from '@assets/images/icons/bell_icon.png';
import { StyleSheet } from 'react-native';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { PagedList } from '@/components/ui/PagedList';
import { useSliceList } from '@/core/slices/useSliceList';
import { useAppSelector } from '@/core/store';
import { space } from '@/theme/scale';
import { AlertRow } from './AlertRow';
import { hasRow } from './describeAlert';
import { alertsList } from './slice';

export default function AlertsDrawer() {
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { items, ...list } = useSliceList(alertsList);
  // While `items` is undefined it stays so, instead of turning into an empty array. The filter
  // changes only what is displayed, not the stored pages.
  return (
    <PagedList
      {...list}
      items={items?.filter(hasRow)}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <AlertRow alert={item} userId={userId} />}
      empty={<EmptyMessage icon={bellIcon} message="Nothing to see here!" />}
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: space.m } });
