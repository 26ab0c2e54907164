import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { LoadedPage } from '@/components/ui/LoadedPage';
import { useRequestWithJWT } from '@/data/queryHooks';
import { API_BASE_URL, API_STAGING_URL, WEB_STAGING_URL, WEB_URL } from '@/platform/config';
import { onForeground } from '@/platform/foreground';
import type { WebPageHandle } from '@/platform/WebPage';

const isStaging = API_STAGING_URL !== undefined && API_BASE_URL.startsWith(API_STAGING_URL);
const HOST = isStaging ? WEB_STAGING_URL : WEB_URL;

/** Whatever a request would be sent with now: renewed if it was due. */
const useGoodToken = () => useRequestWithJWT(['supportToken'], async (jwt) => jwt, { gcTime: 0 });

/** The maker's support, which learns from the session's token who asks. */
export default function SupportWebView() {
  const { top, bottom } = useSafeAreaInsets();
  const { data, error, isLoading, refetch } = useGoodToken();
  useEffect(() => onForeground(() => void refetch()), [refetch]);
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
        {(jwt) => <SupportPage jwt={jwt} />}
      </LoadedContent>
    </View>
  );
}

const tellToken = (jwt: string) => `window.jwt = ${JSON.stringify(jwt)};`;

/**
 * Keeps its first address and script: other ones would load the page anew and lose what was typed into it. A page
 * that stays open overnight is told the new token.
 */
function SupportPage({ jwt }: { jwt: string }) {
  const [first] = useState(() => ({
    url: `${HOST}/zendesk.html?timestamp=${Date.now()}`,
    scriptBeforeLoad: tellToken(jwt),
  }));
  const page = useRef<WebPageHandle>(null);
  useEffect(() => page.current?.run(tellToken(jwt)), [jwt]);
  return <LoadedPage ref={page} {...first} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
