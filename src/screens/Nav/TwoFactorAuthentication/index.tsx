/*
 * Shows either the introduction, which also serves to turn two-factor authentication off, or the
 * setup that waits for a code. The user's record decides whether it is on, and the slice holds the
 * pending setup and the error. Nothing but the loading state or an error appears until the record
 * has been fetched anew. Closing the screen dispatches `leaveTwoFactor`, which clears the setup
 * from the store.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { keepTokenFresh } from '@/core/session/operations';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useUserInfo } from '@/data/queryHooks';
import type { OwnUser } from '@/data/records';
import { dismissAllModals } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { Introduction } from './Introduction';
import { Setup } from './Setup';
import { leaveTwoFactor, twoFactorSlice } from './slice';

/** Refetches the user before the page shows: another phone may have turned two-factor authentication on or off. */
function useFreshUser() {
  const { data, error, isFetchedAfterMount, isFetching, refetch } = useUserInfo();
  const [isFresh, setIsFresh] = useState(false);
  const read = useEffectEvent(refetch);
  // With `cancelRefetch: false`, this joins a fetch that mounting has already started instead of
  // starting it over.
  useEffect(() => void read({ cancelRefetch: false }), []);
  // Never reset: if a later refetch fails, the page stays visible.
  if (!isFresh && isFetchedAfterMount && !isFetching && !error) setIsFresh(true);
  // Cached data is held back until it is fresh, so the page can't offer ENABLE on the strength of
  // an old record.
  return { user: isFresh ? data : undefined, error, isLoading: isFetching, refetch };
}

export default function TwoFactorAuthentication() {
  const dispatch = useAppDispatch();
  const message = useAppSelector(({ screens }) => screens.nav.TwoFactorAuthentication.error);
  const { user, error, isLoading, refetch } = useFreshUser();
  // The effect does nothing on mount; the inner function is its cleanup and runs when the screen
  // unmounts, however it was closed.
  useEffect(() => () => void dispatch(leaveTwoFactor()), [dispatch]);

  return (
    <View style={styles.screen}>
      <LoadedContent data={user} error={error} isLoading={isLoading} onRetry={refetch}>
        {(known) => <SecondFactor user={known} />}
      </LoadedContent>
      <View style={styles.top}>
        <ValidationMessage
          message={message}
          handleTimeout={() => dispatch(twoFactorSlice.clearError())}
          style={styles.message}
        />
      </View>
    </View>
  );
}

function SecondFactor({ user }: { user: OwnUser }) {
  const dispatch = useAppDispatch();
  const setup = useAppSelector(({ screens }) => screens.nav.TwoFactorAuthentication.twoFAqr);
  const isOn = user.twoFactorEnabled;
  // Remembers the previous value, so that only a change from on to off closes the modals. A user
  // who opens the screen with it off stays here.
  const wasOn = useRef(isOn);

  // Renew the session token: another phone may have turned two-factor authentication on or off.
  useEffect(() => void dispatch(keepTokenFresh()), [dispatch]);
  useEffect(() => {
    if (wasOn.current && !isOn) void dismissAllModals();
    wasOn.current = isOn;
  }, [isOn]);

  // Checking `isOn` too means that a leftover setup is not shown once the record says on.
  return setup && !isOn ? <Setup user={user} setup={setup} /> : <Introduction isOn={isOn} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.darkerPurple },
  message: { padding: space.m, backgroundColor: colors.negative10 },
});
