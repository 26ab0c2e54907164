/*
 * Opens the shared sign-in page for Twitch; linking takes precedence over signing up, and without
 * either flag it logs in.
 */
import type { ShownScreenProps } from '@/navigation/types';
import { OAuthWebView } from './OAuthWebView';

export default function TwitchWebView({
  isLinkTwitch,
  isTwitchSignup,
  ...rest
}: ShownScreenProps<'nuvra.screens.Auth.TwitchWebView'>) {
  const role = isLinkTwitch ? 'link' : isTwitchSignup ? 'signup' : 'login';
  return <OAuthWebView {...rest} provider="twitch" role={role} />;
}
