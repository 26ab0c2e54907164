/*
 * Opens the shared sign-in page for Zuq, where `isLinkZuq` wins over `isZuqSignup`, and `login` is
 * the fallback.
 */
import type { ShownScreenProps } from '@/navigation/types';
import { OAuthWebView } from './OAuthWebView';

export default function ZuqWebView({
  isLinkZuq,
  isZuqSignup,
  ...rest
}: ShownScreenProps<'nuvra.screens.Auth.ZuqWebView'>) {
  const role = isLinkZuq ? 'link' : isZuqSignup ? 'signup' : 'login';
  return <OAuthWebView {...rest} provider="zuq" role={role} />;
}
