import { FlashList } from '@shopify/flash-list';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { PullToRefresh } from '@/components/ui/PullToRefresh';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { ActivityAlert } from '@/data/records';
import { AlertRow } from './AlertRow';
import { fetchAlerts, fetchNextAlerts } from './slice';

/** While the pages come in, new alerts push old ones onto the next page: each is shown once. */
const listed = (pages: ActivityAlert[][]) => [
  ...new Map(pages.flat().map((alert) => [alert.id, alert])).values(),
];

/** What has happened to the user's items. */
export default function AlertsDrawer() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  const { loading, alertPages, endReached, failedPage } = useAppSelector(
    ({ screens }) => screens.nav.AlertsDrawer,
  );
  const { bottom } = useSafeAreaInsets();
  const reload = () => dispatch(fetchAlerts());
  const loadMore = () => dispatch(fetchNextAlerts());

  useEffect(() => {
    dispatch(fetchAlerts());
  }, [dispatch]);

  if (loading > 0) return <Loader />;
  const isOutOfDate = failedPage === 1;
  if (alertPages.length === 0) return isOutOfDate ? <LoadFailure onRetry={reload} /> : <Loader />;
  const alerts = listed(alertPages);
  if (alerts.length === 0) return <EmptyMessage message="Nothing to see here!" />;
  return (
    <FlashList
      data={alerts}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <AlertRow alert={item} userId={userId} />}
      contentContainerStyle={[styles.list, { paddingBottom: bottom }]}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={reload} />}
      onEndReachedThreshold={0.25}
      onEndReached={endReached ? undefined : loadMore}
      ListHeaderComponent={isOutOfDate ? <LoadFailure onRetry={reload} /> : null}
      ListFooterComponent={failedPage && !isOutOfDate ? <LoadFailure onRetry={loadMore} /> : null}
    />
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 12 } });
