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
  url: string;
  /** The `state` that the service sent with the URL. */
  state?: string;
  /**
   * `login` opens the app, `signup` lets new users complete the sign-up form first, and `link` links the provider's
   * account to the signed-in user.
   */
  role: 'login' | 'signup' | 'link';
  /** Whether this screen was opened as a modal. It then closes the modal instead of going back. */
  modal?: boolean;
}

/**
 * Shows a provider's sign-in page. After signing in, the page redirects to a URL with a one-time code, which this
 * screen sends to the service.
 */
export function OAuthWebView({ componentId, provider, url, state, role, modal = false }: Props) {
  const { redirectUrl, readGrant, login, link } = PROVIDERS[provider];
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const isShown = useIsShown();
  const page = useRef<WebPageHandle>(null);
  const handledAddress = useRef<string>(undefined);
  const hasOpenedSignup = useRef(false);
  const [isLoading, setIsLoading] = useState(true);

  const close = () => {
    if (!modal) pop(componentId);
    // The user may have closed this modal and opened another one while the request was running.
    else if (isOpen(componentId)) void dismissAllModals();
  };

  // After the redirect, keep the loader until the service responds, whatever happens to the page.
  const showPage = () => {
    if (!handledAddress.current) setIsLoading(false);
  };
  const handleLoadError = () => {
    if (handledAddress.current) return;
    dispatch(notifyNoConnection());
    close();
  };

  // Going back from the sign-up form skips this page: its one-time code has been used.
  useEffect(() => {
    if (isShown && hasOpenedSignup.current) pop(componentId);
  }, [isShown, componentId]);

  const handleLogin = (response: LoginResponse) => {
    if (role === 'signup' && response.isNew) {
      hasOpenedSignup.current = true;
      openSignup(componentId, { isOauthSignup: true, user: response.user });
    } else {
      enterApp(response);
    }
  };

  const handleAddress = (address: string) => {
    const [path, query = ''] = address.split(/\?(.*)/s);
    // Web views may report a URL both when it starts loading and when it has loaded, but the code works only once.
    if (path !== redirectUrl || address === handledAddress.current) return;
    handledAddress.current = address;
    page.current?.stop();
    setIsLoading(true);

    const grant = readGrant(query, state);
    if (!grant) close();
    else if (role === 'link') dispatch(link({ ...grant, onSuccess: close, onFailure: close }));
    else dispatch(login({ ...grant, onSuccess: handleLogin, onFailure: close }));
  };

  return (
    <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <WebPage
        ref={page}
        url={url}
        clearsCookies
        onAddressChange={handleAddress}
        onLoadEnd={showPage}
        onError={handleLoadError}
      />
      {isLoading && (
        <View style={styles.loading}>
          <Loader />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: colors.darkerPurple },
});
