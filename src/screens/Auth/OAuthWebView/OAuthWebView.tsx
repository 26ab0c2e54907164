import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loader } from '@/components/ui/Loader';
import { useAppDispatch } from '@/core/store';
import { notifyNoConnection } from '@/core/toasts/noConnection';
import type { LoginResponse } from '@/data/records';
import { dismissAllModals, isOpen, pop, useIsShown } from '@/navigation/navigator';
import { WebPage, type WebPageHandle } from '@/platform/WebPage';
import { openSignup } from '@/routes/auth';
import { colors } from '@/theme/colors';
import { enterApp } from '../finishSignIn';
import { PROVIDERS } from './providers';

interface Props {
  componentId: string;
  provider: keyof typeof PROVIDERS;
  /** The provider's sign-in page. */
  url: string;
  /** Came with the address. */
  state?: string;
  /** A new user's sign-up goes on with the form; a link belongs to the signed-in user. */
  role: 'login' | 'signup' | 'link';
  /** Opened as a modal, which closes instead of going back. */
  modal?: boolean;
}

/** A provider's sign-in page, watched until it leads back with a code that the service takes. */
export function OAuthWebView({ componentId, provider, url, state, role, modal = false }: Props) {
  const { returnAddress, readGrant, login, link } = PROVIDERS[provider];
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const isShown = useIsShown();
  const page = useRef<WebPageHandle>(null);
  const heardAddress = useRef<string>(undefined);
  const hasLedOn = useRef(false);
  const [isWaiting, setIsWaiting] = useState(true);

  const close = () => {
    if (!modal) pop(componentId);
    // Whoever has closed it while the service was asked may have opened another one.
    else if (isOpen(componentId)) void dismissAllModals();
  };

  // What happens to a page that has done its work doesn't matter any more.
  const showPage = () => {
    if (!heardAddress.current) setIsWaiting(false);
  };
  const giveUp = () => {
    if (heardAddress.current) return;
    dispatch(notifyNoConnection());
    close();
  };

  // Whoever comes back from the sign-up form would find a page that has done its work.
  useEffect(() => {
    if (isShown && hasLedOn.current) pop(componentId);
  }, [isShown, componentId]);

  const enter = (answer: LoginResponse) => {
    if (role === 'signup' && answer.isNew) {
      hasLedOn.current = true;
      openSignup(componentId, { isOauthSignup: true, user: answer.user });
    } else {
      enterApp(answer);
    }
  };

  const follow = (address: string) => {
    const [path, query = ''] = address.split(/\?(.*)/s);
    // Web views may tell an address at the start and again at the end of its loading; the code works once.
    if (path !== returnAddress || address === heardAddress.current) return;
    heardAddress.current = address;
    page.current?.stop();
    setIsWaiting(true);

    const grant = readGrant(query, state);
    if (!grant) close();
    else if (role === 'link') dispatch(link({ ...grant, onSuccess: close, onFailure: close }));
    else dispatch(login({ ...grant, onSuccess: enter, onFailure: close }));
  };

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <WebPage
        ref={page}
        url={url}
        clearsCookies
        onAddressChange={follow}
        onLoadEnd={showPage}
        onError={giveUp}
      />
      {isWaiting && (
        <View style={styles.waiting}>
          <Loader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  waiting: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkerPurple },
});
