import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { LoadedPage } from '@/components/ui/LoadedPage';
import { useRequestWithJWT } from '@/data/queryHooks';
import { API_BASE_URL, API_STAGING_URL, WEB_STAGING_URL, WEB_URL } from '@/platform/config';

const isStaging = API_STAGING_URL !== undefined && API_BASE_URL.startsWith(API_STAGING_URL);
const HOST = isStaging ? WEB_STAGING_URL : WEB_URL;

/** Whatever a request would be sent with now: renewed if it was due. */
const useGoodToken = () => useRequestWithJWT(['supportToken'], async (jwt) => jwt, { gcTime: 0 });

/** The maker's support, which learns from the session's token who asks. */
export default function SupportWebView() {
  const { top, bottom } = useSafeAreaInsets();
  const { data, error, isLoading, refetch } = useGoodToken();
  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <LoadedContent data={data} error={error} isLoading={isLoading} onRetry={refetch}>
        {(jwt) => <SupportPage jwt={jwt} />}
      </LoadedContent>
    </View>
  );
}

/** Keeps its first address and token: other ones would load the page anew and lose what was typed into it. */
function SupportPage({ jwt }: { jwt: string }) {
  const [page] = useState(() => ({
    url: `${HOST}/zendesk.html?timestamp=${Date.now()}`,
    scriptBeforeLoad: `window.jwt = ${JSON.stringify(jwt)};`,
  }));
  return <LoadedPage {...page} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
