/*
 * Shows the followed users and the followers in two tabs, both read from the state of the Search
 * screen. Mounting the screen requests both lists, and the retry button and the recovery of the
 * service go through the same function. The lists have one error and one loading count between
 * them, so each tab also looks at whether its own list is known.
 */
import teamIcon from '@assets/images/icons/team_icon.png';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserSearchResults } from '@/components/shell/UserSearchResults';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { type Tab, TabbedView } from '@/components/ui/TabbedView';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Dispatch } from '@/network/types';
import { useRetryOnRecovery } from '@/network/useRetryOnRecovery';
import { openUserProfile } from '@/routes/profile';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { fetchFollowing, searchSlice } from '../Search/slice';

/**
 * Requests both lists even if one of them had loaded, because the shared error doesn't tell which
 * one failed.
 */
function fetchUsers(dispatch: Dispatch) {
  dispatch(searchSlice.clearError());
  dispatch(fetchFollowing('following'));
  dispatch(fetchFollowing('followers'));
}

/**
 * Built on each render, so the titles are translated then and not once when the module loads.
 */
const tabs = (): Tab[] => [
  {
    key: 'following',
    title: t('tabTitle_following', 'FOLLOWING'),
    tab: () => <UserList list="following" />,
  },
  {
    key: 'followers',
    title: t('tabTitle_followers', 'FOLLOWERS'),
    tab: () => <UserList list="followers" />,
  },
];

export default function Following() {
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector(({ screens }) => Boolean(screens.nav.Search.validationMessage));
  useEffect(() => fetchUsers(dispatch), [dispatch]);
  useRetryOnRecovery(hasFailed, () => fetchUsers(dispatch));
  return (
    <View style={styles.screen}>
      <TabbedView tabs={tabs()} />
    </View>
  );
}

/**
 * A list that is undefined without an error counts as loading, which covers the first render,
 * before the effect has sent the requests. If the followers have loaded and the followed users
 * have failed, the second tab keeps its rows under a retry header, while the first shows the
 * error. An empty array counts as loaded too, since it is truthy.
 */
function UserList({ list }: { list: 'following' | 'followers' }) {
  const dispatch = useAppDispatch();
  const users = useAppSelector(({ screens }) => screens.nav.Search[list]);
  const error = useAppSelector(({ screens }) => screens.nav.Search.validationMessage);
  const isLoading = useAppSelector(({ screens }) => screens.nav.Search.loading > 0);
  const retry = () => fetchUsers(dispatch);
  return (
    <LoadedContent
      data={users}
      // The lists of followed users and of followers share this error. Don't let it replace a list that has loaded.
      error={!users && error}
      isLoading={isLoading || (!users && !error)}
      onRetry={retry}
      empty={<EmptyMessage icon={teamIcon} message="No data available." />}
    >
      {(known) => (
        <UserSearchResults
          hideHeader
          followingUsers={known}
          selectUser={({ id }) => openUserProfile(id)}
          ListHeaderComponent={error ? <LoadFailure onRetry={retry} /> : undefined}
        />
      )}
    </LoadedContent>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, paddingTop: space.m } });
