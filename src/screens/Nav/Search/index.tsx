/*
 * Lets the user find other users and pick one to trade with, to challenge or to view. The header
 * reports each edit to `query`, which drives the lookup; its result is filtered and handed to the
 * list along with followed users and recent trading partners. The props decide what a selection
 * does.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { UserSearchResults } from '@/components/shell/UserSearchResults';
import type { ListedUser } from '@/components/shell/UserTile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useRecentTradingPartners, useUsernameLookup } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { sendPvpChallenge } from '@/routes/matches';
import { openUserProfile } from '@/routes/profile';
import { pushCreateTrade } from '@/routes/trade';
import { reset, updateUserSuggestions } from './slice';
import { UserSearchHeader } from './UserSearchHeader';

export default function Search({
  componentId,
  initialQuery = '',
  directToTrade = false,
  directToChallenge = false,
}: ShownScreenProps<'nuvra.nav.screens.Search'>) {
  const dispatch = useAppDispatch();
  const [query, setQuery] = useState(initialQuery);
  const followingUsers = useAppSelector(({ screens }) => screens.nav.Search.following);
  // While a new query loads, `found` may still hold the answer to the previous one, and
  // `isOutdated` is then true.
  const { data: found, isPlaceholderData: isOutdated } = useUsernameLookup(query);
  const userId = useAppSelector(({ auth }) => auth.user?.id);
  // Users can't trade or play with themselves.
  const searchUsers = directToTrade || directToChallenge ? found?.filter(({ id }) => id !== userId) : found;
  const { data: recentTradingUsers } = useRecentTradingPartners();

  // The slice outlives this screen, so it is reset on leaving, and the next search doesn't start
  // with old suggestions. `void` keeps the cleanup from returning the result of the dispatch.
  useEffect(() => {
    if (initialQuery) dispatch(updateUserSuggestions(initialQuery));
    return () => void dispatch(reset());
  }, [dispatch, initialQuery]);

  // If both flags are set, trading wins over the challenge.
  const selectUser = (user: ListedUser) => {
    if (directToTrade) pushCreateTrade(componentId, { otherUser: user });
    else if (directToChallenge) sendPvpChallenge(componentId, user);
    else openUserProfile(user.id);
  };

  // Before the first answer `searchUsers` is undefined, so its length isn't 0 and no message
  // appears. The header is passed as an element: a component defined here would be a new type on
  // each render, and the field would be remounted, losing its text and focus.
  return (
    <Animated.View style={[styles.screen, entrance]}>
      <UserSearchResults
        searchUsers={searchUsers}
        followingUsers={followingUsers}
        recentTradingUsers={recentTradingUsers}
        selectUser={selectUser}
        ListHeaderComponent={
          <UserSearchHeader
            initialQuery={initialQuery}
            setQuery={setQuery}
            hasNoResults={query !== '' && !isOutdated && searchUsers?.length === 0}
          />
        }
      />
    </Animated.View>
  );
}

// A CSS animation, because `entering` would hide the search field at first, and a hidden field can't take the focus.
const entrance = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: 100,
  animationDuration: 250,
  animationFillMode: 'backwards',
} as const;

const styles = StyleSheet.create({ screen: { flex: 1 } });
