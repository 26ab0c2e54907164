import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { LoadedWebPage } from '@/components/ui/LoadedWebPage';
import { useRequestWithJWT } from '@/data/queryHooks';
import { API_BASE_URL, API_STAGING_URL, WEB_STAGING_URL, WEB_URL } from '@/platform/config';
import { onForeground } from '@/platform/foreground';
import type { WebPageHandle } from '@/platform/WebPage';

const isStaging = API_STAGING_URL !== undefined && API_BASE_URL.startsWith(API_STAGING_URL);
const HOST = isStaging ? WEB_STAGING_URL : WEB_URL;

/** Loads the session token, and renews it if it is old. */
const useValidToken = () => useRequestWithJWT(['supportToken'], async (jwt) => jwt, { gcTime: 0 });

/** The support page, which identifies the user by the session token. */
export default function SupportWebView() {
  const { top, bottom } = useSafeAreaInsets();
  const { data, error, isLoading, refetch } = useValidToken();
  useEffect(() => onForeground(() => void refetch()), [refetch]);
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
        {(jwt) => <SupportPage jwt={jwt} />}
      </LoadedContent>
    </View>
  );
}

const tokenScript = (jwt: string) => `window.jwt = ${JSON.stringify(jwt)};`;

/**
 * Keeps its first URL: a new one would reload the page, and the user would lose what they have typed. If the token is
 * renewed, the open page gets the new one.
 */
function SupportPage({ jwt }: { jwt: string }) {
  const [first] = useState(() => ({
    url: `${HOST}/zendesk.html?timestamp=${Date.now()}`,
    scriptBeforeLoad: tokenScript(jwt),
  }));
  const page = useRef<WebPageHandle>(null);
  useEffect(() => page.current?.run(tokenScript(jwt)), [jwt]);
  return <LoadedWebPage ref={page} {...first} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
